/*
 * Shows the signature on file with a button to replace it, or asks for one when there is none.
 * What it knows comes in as props; it loads nothing itself, and both buttons lead to the screen
 * for drawing. The time of the last read serves as the key of the picture, so a newer read mounts
 * a new one and, with caching turned off, fetches the image again although its address is
 * unchanged.
 */
import Feather from '@expo/vector-icons/Feather';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Picture } from '../../../core/platform/picture';
import { Disc } from '../../../ui/Disc';
import { FormButton } from '../../../ui/FormButton';
import { Spinner } from '../../../ui/loaders';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE } from '../../../ui/theme';
import type { SignatureInfo } from '../records';

interface Props {
  /** Nothing until it has been loaded. */
  data: SignatureInfo | undefined;
  /** When that was read. */
  since: number;
  isLoading: boolean;
}

/** The expert's signature on file, or the request for one. */
export function SignatureModal({ data, since, isLoading }: Props) {
  const navigation = useNavigation();
  const { width, height } = useWindowDimensions();
  // Shared by the "Edit" and "Add E-Signature" buttons: drawing a first signature and replacing
  // one are the same step.
  const draw = () => navigation.navigate('SignatureScreen');
  // Loading, signature and request share this box, so the content around it moves little when one
  // gives way to another. In a window 800 high it takes at least 288, and being a minimum it can
  // still grow with large text.
  const box = [styles.box, { minHeight: height * 0.36 }];
  // This has to come before the look at the data: during the first load there is none yet, and the
  // request for a signature would flash up for someone who already has one.
  if (isLoading) {
    return (
      <View style={box}>
        <Spinner size={40} />
      </View>
    );
  }
  return (
    <View style={box}>
      {data?.url ? (
        <>
          <Picture
            // The address stays the same when another one is drawn.
            key={since}
            source={{ uri: data.url }}
            cachePolicy="none"
            contentFit="contain"
            accessibilityLabel="Your signature"
            style={[styles.picture, { width: width * 0.45, height: height * 0.18 }]}
          />
          <FormButton label="Edit" icon="pencil" onPress={draw} style={styles.button} />
        </>
      ) : (
        <>
          <Disc color={COLORS.blueDark}>
            <Feather name="edit-2" size={18} color="white" />
          </Disc>
          <BoldText size={17} accessibilityRole="header">
            E-Signature Required
          </BoldText>
          <DefaultText size={14} color={PALETTE.gray[600]} style={styles.text}>
            To issue a valid prescription, you must have an e-signature on file. Please add your
            signature to proceed.
          </DefaultText>
          <FormButton label="Add E-Signature" onPress={draw} style={styles.button} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.md,
    padding: SPACE.lg,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
  },
  picture: { borderWidth: 1, borderColor: PALETTE.gray[300], borderRadius: RADIUS.sm },
  text: { textAlign: 'center' },
  button: { paddingHorizontal: SPACE.xl },
});
