import { StyleSheet } from 'react-native';
import { DiscButton } from '../../ui/Disc';
import { openCamera, type PickedFile } from '../../ui/filePickers';
import { PictureSources } from '../../ui/PictureSources';
import { SPACE } from '../../ui/theme';
import { useTask } from '../../ui/useTask';

interface Props {
  onPhoto: (photo: PickedFile) => void;
  onSearch: () => void;
}

/** By what a meal is added: a photo of it, or its name. It stays while no photo was chosen. */
export function AddMealDialog({ onPhoto, onSearch }: Props) {
  const camera = useTask('Failed to capture image');
  const gallery = useTask('Failed to select image');
  return (
    <PictureSources
      isLarge
      onChoose={(pick) =>
        (pick === openCamera ? camera : gallery).run('', async () => {
          const photo = await pick();
          if (photo) onPhoto(photo);
        })
      }
      style={styles.ways}
    >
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
