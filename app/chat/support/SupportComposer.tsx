/*
 * Shows the input row of a support chat, with buttons to attach and to send. The typed text lives
 * in typedTexts under the chat's livechat_id and not in component state: each change is written
 * there, and the row reads it back from there.
 */
import { useDraft } from '../../core/session/keptDrafts';
import { showSnackbar } from '../../ui/snackbar';
import { ComposerRow, RoundButton } from '../room/ComposerRow';
import type { SupportChat } from './SupportChat';
import { typedTexts } from './unsent';

interface Props {
  chat: SupportChat;
  isBusy: boolean;
  isSheetOpen: boolean;
  onAttach: () => void;
}

export function SupportComposer({ chat, isBusy, isSheetOpen, onAttach }: Props) {
  const { livechat_id } = chat.line;
  const text = useDraft(typedTexts, livechat_id) ?? '';
  const send = () => {
    // Surrounding blanks are dropped before the test, so three spaces count as empty and " hi "
    // goes out as "hi".
    const words = text.trim();
    if (words) chat.sendText(words);
    else showSnackbar("Message can't be empty");
  };
  return (
    <ComposerRow
      text={text}
      onChangeText={(next) => typedTexts.change(livechat_id, next || null)}
      placeholder="Type a messsage"
      attach={{ isOpen: isSheetOpen, onPress: onAttach }}
    >
      <RoundButton icon="send" label="Send" isBusy={isBusy} onPress={send} />
    </ComposerRow>
  );
}
