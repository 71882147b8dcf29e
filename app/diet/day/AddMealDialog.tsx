import { StyleSheet } from 'react-native';
import type { PickedFile } from '../../core/files/filePickers';
import { DiscButton } from '../../ui/Disc';
import { PictureSources } from '../../ui/PictureSources';
import { SPACE } from '../../ui/theme';
import { usePhoto } from '../../ui/usePhoto';

interface Props {
  onPhoto: (photo: PickedFile) => void;
  onSearch: () => void;
}

/** By what a meal is added: a photo of it, or its name. It stays while no photo was chosen. */
export function AddMealDialog({ onPhoto, onSearch }: Props) {
  const choose = usePhoto(onPhoto);
  return (
    <PictureSources isLarge onChoose={choose} style={styles.ways}>
      <DiscButton
        icon="search-outline"
        label="Search"
        color="#5fb6a4"
        size={70}
        onPress={onSearch}
      />
    </PictureSources>
  );
}

const styles = StyleSheet.create({ ways: { flex: 1, paddingBottom: SPACE.lg } });
