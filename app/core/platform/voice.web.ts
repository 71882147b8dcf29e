import type { Voice } from './voice';

const sound = globalThis.Audio && new Audio();

export const voice: Voice = {
  openMicrophone: () =>
    navigator.mediaDevices
      .getUserMedia({
        audio: { echoCancellation: true, noiseSuppression: true, autoGainControl: true },
        video: false,
      })
      .catch((error) => {
        if (error.name === 'NotAllowedError') return undefined;
        throw error;
      }),
  closeMicrophone(stream) {
    for (const track of stream.getTracks()) track.stop();
  },
  // The local server lies on the same machine, so nobody has to tell how that looks from outside.
  createConnection: () =>
    new RTCPeerConnection({ bundlePolicy: 'max-bundle', rtcpMuxPolicy: 'require' }),
  begin() {},
  play({ streams: [stream], track }) {
    sound.srcObject = stream ?? new MediaStream([track]);
    // A page that nobody has touched yet may not sound.
    sound.play().catch(() => {});
  },
  end() {
    sound.srcObject = null;
  },
};
