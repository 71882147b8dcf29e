import Feather from '@expo/vector-icons/Feather';
import { alert } from '../../core/platform/alert';
import { ToolButton } from '../../ui/ToolButton';
import { PALETTE } from '../../ui/theme';
import { journalDrafts } from './drafts';

interface Props {
  /** The draft's. */
  name: string | number;
  question: string;
  icon: 'trash-2' | 'rotate-ccw';
}

/** What was written stays until it is saved, so whoever does not want it any more says so. */
export const DiscardButton = ({ name, question, icon }: Props) => (
  <ToolButton
    label="Discard"
    onPress={() =>
      alert('Discard', question, [
        { text: 'Cancel', style: 'cancel' },
        {
          text: 'Discard',
          style: 'destructive',
          onPress: () => journalDrafts.change(name, null),
        },
      ])
    }
  >
    <Feather name={icon} size={20} color={PALETTE.gray[600]} />
  </ToolButton>
);
