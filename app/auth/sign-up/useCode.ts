import { useState } from 'react';
import { showSnackbar } from '../../ui/snackbar';
import { useCountdown } from '../../ui/useCountdown';
import { type IdentifierKind, type OtpChannel, type OtpSendReply, sendOtp } from '../api';
import type { signUpTexts } from '../texts';

const RESEND_AFTER_S = 60;

/** The code that proves an address or number: by which way it was sent, and when it can be sent again. */
export function useCode(kind: IdentifierKind, value: string, t: (typeof signUpTexts)['english']) {
  const [isSent, setSent] = useState(false);
  const [countdown, countFrom] = useCountdown();
  const [channel, setChannel] = useState<OtpChannel>();
  const [offersSms, setOffersSms] = useState(false);

  /** Gives the answer, which may say that none is needed. */
  async function send(resend: boolean, wanted?: OtpChannel): Promise<OtpSendReply | undefined> {
    const asked = wanted ?? (resend ? channel : undefined);
    if (!value) throw new Error('Missing identifier');
    const answer = await sendOtp(kind, value, resend, asked);
    if (answer?.skip_otp) return answer;

    const used = answer?.channel ?? asked ?? channel;
    if (kind === 'phone') setChannel(used);
    if (answer?.supported_channels) setOffersSms(answer.supported_channels.sms);
    setSent(true);
    countFrom(RESEND_AFTER_S);
    const sentBy = { whatsapp: t.otpSentWhatsapp, sms: t.otpSentSms };
    showSnackbar(kind === 'email' ? t.otpSentEmail : used ? sentBy[used] : t.otpSent);
    return answer;
  }

  return { isSent, countdown, channel, offersSms, send };
}
