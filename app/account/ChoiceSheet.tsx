/*
 * Lays a message over a pair of buttons inside a popup. The props besides `about`, `no` and `yes`
 * go on to `PopupScreen` unchanged, so the caller sets up this sheet like any other popup. A
 * message given as a string gets an alert sign beside it, while other content is drawn as it comes
 * and brings its own layout.
 */
import Feather from '@expo/vector-icons/Feather';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonPair } from '../ui/ButtonPair';
import { PopupScreen, type PopupScreenProps } from '../ui/PopupScreen';
import { DefaultText } from '../ui/text';
import { SPACE } from '../ui/theme';

/**
 * `children` is left out because the sheet fills the popup itself.
 */
interface Props extends Omit<PopupScreenProps, 'children'>, ComponentProps<typeof ButtonPair> {
  /** What has happened or is asked: a text, or one's own content. */
  about: ReactNode;
}

/** A low sheet with two ways on, side by side. */
export const ChoiceSheet = ({ about, no, yes, ...sheet }: Props) => (
  <PopupScreen {...sheet}>
    <View style={styles.content}>
      {typeof about === 'string' ? (
        <View style={styles.notice}>
          <Feather name="alert-circle" size={25} color="black" />
          <DefaultText size={16} style={styles.text}>
            {about}
          </DefaultText>
        </View>
      ) : (
        about
      )}
      <ButtonPair no={no} yes={yes} />
    </View>
  </PopupScreen>
);

/**
 * The content takes the popup's height and spreads its two parts, which keeps the buttons at the
 * bottom however short the message is.
 */
const styles = StyleSheet.create({
  content: {
    flex: 1,
    justifyContent: 'space-between',
    gap: SPACE.lg,
    padding: SPACE.lg,
    paddingTop: SPACE.xs,
  },
  notice: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  text: { flex: 1 },
});
