import CallKeep from 'react-native-callkeep';

export type CallUiOptions = Parameters<typeof CallKeep.setup>[0];

/** The phone's own list of running calls, where those of the app stand beside its others. */
export interface CallUi {
  /** Makes the app known to the phone as one that holds calls. */
  setup(options: CallUiOptions): Promise<void>;
}
export const callUi: CallUi = {
  async setup(options) {
    await CallKeep.setup(options);
  },
};
