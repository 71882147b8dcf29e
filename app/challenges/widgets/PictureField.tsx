/*
 * Shows the picked picture beside a button that opens the gallery for another one. The picture
 * itself is kept by the owner, which gets a new one through onPick and passes it back in.
 */
import { StyleSheet, View } from 'react-native';
import { openGallery, type PickedFile } from '../../core/files/filePickers';
import { Picture } from '../../core/platform/picture';
import { FormButton } from '../../ui/FormButton';
import { PALETTE, RADIUS, SPACE } from '../../ui/theme';

interface Props {
  picture: PickedFile | undefined;
  onPick: (picture: PickedFile) => void;
}

/** The picture of what is being created. */
export function PictureField({ picture, onPick }: Props) {
  // A gallery that fails and one that gives nothing both end as an empty list, so chosen is
  // undefined and onPick is not called. That is also why the press need not handle an error.
  const pick = async () => {
    // A choice that comes to nothing leaves the earlier one.
    const [chosen] = (await openGallery({ selectionLimit: 1 }).catch(() => undefined)) ?? [];
    if (chosen) onPick(chosen);
  };
  return (
    <View style={styles.row}>
      <Picture source={{ uri: picture?.uri ?? '' }} contentFit="cover" style={styles.picture} />
      <FormButton
        isOutlined
        label="Edit Challenge Image"
        onPress={() => void pick()}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.lg },
  picture: {
    width: 80,
    height: 80,
    borderRadius: RADIUS.md,
    backgroundColor: PALETTE.gray[200],
  },
  button: { flex: 1 },
});
