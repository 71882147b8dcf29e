import { StyleSheet } from 'react-native';
import type { PickedFile } from '../../core/files/filePickers';
import { BottomSheet } from '../../ui/BottomSheet';
import { PictureSources } from '../../ui/PictureSources';
import { SPACE } from '../../ui/theme';
import { usePhoto } from '../../ui/usePhoto';

interface Props {
  isOpen: boolean;
  onClose: () => void;
  onPick: (photo: PickedFile) => void;
}

/** Asks where the photo of the meal comes from. It stays while the user has chosen none. */
export function DietSheet({ isOpen, onClose, onPick }: Props) {
  const choose = usePhoto(onPick);
  return (
    <BottomSheet isOpen={isOpen} onClose={onClose} snapPoints={['30%']}>
      <PictureSources isLarge onChoose={choose} style={styles.sources} />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ sources: { flex: 1, paddingBottom: SPACE.lg } });
