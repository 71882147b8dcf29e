import { callUi } from '../core/platform/calls/callUi';
import { device } from '../core/platform/device';

/** Lets the phone track video sessions as calls, so that other calls do not cut into them. */
export async function setupCallUI(): Promise<void> {
  await callUi.setup({
    android: {
      // The app draws its own call screen.
      selfManaged: true,
      alertTitle: 'Permissions required',
      alertDescription: 'This application needs to access your phone accounts',
      cancelButton: 'Cancel',
      okButton: 'ok',
      additionalPermissions: [],
      foregroundService: {
        channelId: `${device.applicationId()}.calls`,
        channelName: 'Calling Service',
        notificationTitle: 'Ongoing Call',
        // Named with its type, or it is looked for among the launcher icons; a call without an icon ends the app.
        notificationIcon: 'drawable/ic_launcher_notification',
      },
    },
    ios: {
      appName: device.displayName(),
      includesCallsInRecents: false,
      supportsVideo: true,
      imageName: 'AppIcon',
      maximumCallGroups: '1',
      maximumCallsPerCallGroup: '1',
      // The loudspeaker, unless there are headphones: iPhones would begin each call at the earpiece.
      audioSession: { categoryOptions: 0x2c, mode: 'AVAudioSessionModeVoiceChat' },
    },
  });
}
