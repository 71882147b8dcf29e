import { AppState } from 'react-native';

export interface AppStateFacility {
  /** Whether the user can see the app, if only behind a system dialog. */
  isActive(): boolean;
  /** Told when the app comes to the front or goes to the background; other states are left out. */
  onChange(listener: (state: 'active' | 'background') => void): () => void;
}
export const appState: AppStateFacility = {
  isActive: () => AppState.currentState !== 'background',
  onChange(listener) {
    // iOS calls the app inactive while a system dialog lies over it; it then never left the front.
    let last = AppState.currentState === 'background' ? 'background' : 'active';
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === last || (state !== 'active' && state !== 'background')) return;
      last = state;
      listener(state);
    });
    return () => subscription.remove();
  },
};
