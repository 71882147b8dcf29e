/*
 * Recognises a refusal that asks for stored data to be deleted first, and shows the warning for
 * it. conflictOf turns an unknown response body into a Conflict, whose code then picks the text in
 * the dialog. The dialog deletes nothing itself: it only reports the user's answer through its two
 * callbacks.
 */
import { ButtonPair } from '../../ui/ButtonPair';
import { Dialog } from '../../ui/Dialog';
import { BoldText, DefaultText } from '../../ui/text';
import { popup } from '../popup';

/**
 * The keys are the codes that conflictOf accepts and the type of Conflict's code. A new entry here
 * therefore extends both at once.
 */
const messages = {
  multiple_data_source_exist: (data: string) =>
    `Your ${data} data are stored from multiple sources. To continue, all your previous data will be deleted. Please confirm to proceed.`,
  data_source_not_supported: (data: string) =>
    `Your ${data} data is currently sourced from a tracker app that we no longer support. As a result, all previously stored data from this source will be deleted. Please confirm to proceed.`,
  new_source_not_match: (data: string, old: string) =>
    `The ${data} data you’ve synced from ${old} isn’t compatible with your newly selected tracker app. To move forward, all previously stored step data will be deleted. Please confirm to proceed.`,
};

/** Why stored data would have to go first. */
export interface Conflict {
  code: keyof typeof messages;
  old_tracker_app_name?: string;
}

/** The conflict that a refusal names, if it is one. */
export function conflictOf(body: unknown): Conflict | undefined {
  // The cast checks nothing, so a body of null or without a code must be bearable: both give an
  // empty code and, below, undefined.
  const { code = '', old_tracker_app_name } = (body ?? {}) as Partial<Conflict>;
  // Only the table's own keys count. A code such as "toString" would be found with the in
  // operator, and the dialog would then call the wrong function.
  return code && Object.hasOwn(messages, code) ? { code, old_tracker_app_name } : undefined;
}

interface Props extends Conflict {
  /**
   * Put into the sentence as it is, so it has to be a name for users and not the key of a data
   * type.
   */
  data_item_name: string;
  on_dismiss: () => void;
  handle_confirm: () => void;
}

export const TrackerDataDeleteWarning = ({
  code,
  old_tracker_app_name = 'another app',
  data_item_name,
  on_dismiss,
  handle_confirm,
}: Props) => (
  <Dialog onClose={on_dismiss} style={popup.box}>
    <BoldText size={18} accessibilityRole="header" style={popup.title}>
      Data Inconsistency found!
    </BoldText>
    <DefaultText size={14}>{messages[code](data_item_name, old_tracker_app_name)}</DefaultText>
    <ButtonPair
      no={{ label: 'Cancel', onPress: on_dismiss }}
      yes={{ label: 'Confirm', onPress: handle_confirm }}
    />
  </Dialog>
);
