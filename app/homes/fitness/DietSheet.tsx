import { StyleSheet } from 'react-native';
import { BottomSheet } from '../../ui/BottomSheet';
import { openCamera, type PickedFile } from '../../ui/filePickers';
import { PictureSources } from '../../ui/PictureSources';
import { SPACE } from '../../ui/theme';
import { useTask } from '../../ui/useTask';

interface Props {
  isOpen: boolean;
  onClose: () => void;
  onPick: (photo: PickedFile) => void;
}

/** Asks where the photo of the meal comes from. It stays while the user has chosen none. */
export function DietSheet({ isOpen, onClose, onPick }: Props) {
  const camera = useTask('Failed to capture image');
  const gallery = useTask('Failed to select image');
  return (
    <BottomSheet isOpen={isOpen} onClose={onClose} snapPoints={['30%']}>
      <PictureSources
        isLarge
        onChoose={(pick) =>
          (pick === openCamera ? camera : gallery).run('', async () => {
            const photo = await pick();
            if (photo) onPick(photo);
          })
        }
        style={styles.sources}
      />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ sources: { flex: 1, paddingBottom: SPACE.lg } });
