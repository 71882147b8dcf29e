import { mayHaveArrived } from '../../core/http/errors';
import { lookInTime } from '../../core/http/look';
import { crypto } from '../../core/platform/crypto';
import { keptDrafts } from '../../core/session/keptDrafts';
import { getSession } from '../sessionApi';
import { getJoinInfo, type JoinInfo } from './api';

/** For each client and way the session that was started last, or may have been. */
const started = keptDrafts<{ uuid: string }>('started-sessions', () => false);

/** The one that was started last, as long as the server has it open: its client would pay for two. */
export async function openSession(name: string): Promise<JoinInfo | undefined> {
  await started.restore();
  const last = started.of(name);
  if (!last) return undefined;
  const info = await getJoinInfo(last.uuid);
  const { state } = await getSession(info.id, 'video');
  return state === 'active' || state === 'created' ? info : undefined;
}

export async function startSession<Answer extends { uuid: string }>(
  name: string,
  send: (uuid: string) => Promise<Answer>,
  /** What the start would have answered; nothing where that leads nowhere. */
  from: (info: JoinInfo) => Answer | undefined,
): Promise<Answer> {
  const last = started.of(name) ?? null;
  const uuid = crypto.uuid();
  started.change(name, { uuid });
  try {
    const answer = await send(uuid);
    // The server may have given it a name of its own.
    started.change(name, { uuid: answer.uuid });
    return answer;
  } catch (error) {
    if (!mayHaveArrived(error)) started.change(name, last);
    const arrived =
      mayHaveArrived(error) && (await lookInTime(getJoinInfo(uuid)).then(from, () => undefined));
    if (!arrived) throw error;
    return arrived;
  }
}
