/*
 * Shows the picture or the initials, the name, and the buttons that fit the state of the picture.
 * Everything shown comes from the shared editor, so a name being typed appears here before it is
 * saved. A pending picture brings Save and Discard; otherwise there is Upload, which leaves the
 * choosing to the caller.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { defaultUserImg } from '../../core/config/servers';
import { Picture } from '../../core/platform/picture';
import { Card } from '../../ui/Card';
import { FormButton } from '../../ui/FormButton';
import { BoldText } from '../../ui/text';
import { COLORS, FILL, PALETTE, SPACE } from '../../ui/theme';
import { initialsOf } from './profileForm';
import type { ProfileEditor } from './useProfileForm';

/**
 * Half of it is the corner radius, so 80 by 80 with a radius of 40 gives a circle. The picture
 * repeats the radius because the circle does not clip its children.
 */
const SIZE = 80;

/** Whom the account belongs to, and the way to another picture. */
export function ProfileCard({ editor, onUpload }: { editor: ProfileEditor; onUpload: () => void }) {
  // While the editor saves, Upload and Discard are disabled, so the picture is not exchanged or
  // dropped from here in the middle of it.
  const { values, picture, isSaving } = editor;
  // The default picture counts as none, so the initials are shown in its place.
  const hasPicture = values.img !== '' && values.img !== defaultUserImg;
  // Keeps the address that has loaded, not a yes or no. When the picture changes from A to B, this
  // still holds A, so the initials return until B is there, and they stay if B fails to load.
  const [loaded, setLoaded] = useState('');
  // The picture is mounted while the initials still show, as it has to be there for onLoad to
  // fire.
  return (
    <Card style={styles.card}>
      <View style={styles.circle}>
        {!(hasPicture && loaded === values.img) && (
          <BoldText size={28} color={COLORS.blueDark}>
            {initialsOf(values.name)}
          </BoldText>
        )}
        {hasPicture && (
          <Picture
            source={{ uri: values.img }}
            contentFit="cover"
            accessibilityLabel="Your picture"
            onLoad={() => setLoaded(values.img)}
            style={styles.picture}
          />
        )}
      </View>
      <BoldText size={18} numberOfLines={2} style={styles.name}>
        {values.name.trim() || 'User'}
      </BoldText>
      {picture.isPending ? (
        <View style={styles.actions}>
          <FormButton
            isSmall
            icon="checkmark"
            label="Save"
            isBusy={isSaving}
            onPress={picture.save}
          />
          <FormButton
            isSmall
            isOutlined
            icon="close"
            label="Discard"
            disabled={isSaving}
            onPress={picture.discard}
          />
        </View>
      ) : (
        <FormButton
          isSmall
          isOutlined
          icon="camera-outline"
          label="Upload"
          disabled={isSaving}
          onPress={onUpload}
        />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: SPACE.sm },
  circle: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: PALETTE.blue[100],
  },
  picture: { ...FILL, borderRadius: SIZE / 2 },
  name: { textAlign: 'center' },
  actions: { flexDirection: 'row', gap: SPACE.md },
});
