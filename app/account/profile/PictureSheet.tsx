/*
 * Shows the picture sources in a bottom sheet, runs the picker that was chosen and passes its file
 * to onPick.
 */
import { StyleSheet } from 'react-native';
import type { PickedFile } from '../../core/files/filePickers';
import { messageOf } from '../../core/http/errors';
import { alert } from '../../core/platform/alert';
import { BottomSheet } from '../../ui/BottomSheet';
import { PictureSources } from '../../ui/PictureSources';
import { SPACE } from '../../ui/theme';

interface Props {
  isOpen: boolean;
  onClose: () => void;
  onPick: (picture: PickedFile) => void;
}

/** Asks where the new picture comes from. */
export function PictureSheet({ isOpen, onClose, onPick }: Props) {
  const pick = async (choose: () => Promise<PickedFile | undefined>) => {
    try {
      const picture = await choose();
      // Without a file the sheet stays open for another choice. With one, closing is left to the
      // owner's onPick.
      if (picture) onPick(picture);
    } catch (error) {
      // Failures have to end here: the caller below drops the promise with void, so a rejection
      // would go unhandled.
      alert('Error', 'Oops! Looks like something bugged.', [
        { text: 'More Info', onPress: () => alert(messageOf(error, 'No info found.')) },
        { text: 'Ok', style: 'cancel' },
      ]);
    }
  };
  return (
    <BottomSheet isOpen={isOpen} onClose={onClose} snapPoints={[160]}>
      <PictureSources onChoose={(choose) => void pick(choose)} style={styles.sources} />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ sources: { flex: 1, paddingBottom: SPACE.lg } });
