import Feather from '@expo/vector-icons/Feather';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PopupScreen, type PopupScreenProps } from './PopupScreen';
import { DefaultText } from './text';
import { SPACE, type TextColor } from './theme';

interface Props extends PopupScreenProps {
  /** What has happened or is asked: a text, or one's own content. */
  about: ReactNode;
  /** Colour of the sign beside a text. */
  color?: TextColor;
}

/** A low sheet that says something, over the ways on: a `ButtonPair`, or a single `FormButton`. */
export const NoticeSheet = ({ about, color = 'black', children, ...sheet }: Props) => (
  <PopupScreen {...sheet}>
    <View style={styles.content}>
      {typeof about === 'string' ? (
        <View style={styles.notice}>
          <Feather name="alert-circle" size={25} color={color} />
          <DefaultText size={16} style={styles.text}>
            {about}
          </DefaultText>
        </View>
      ) : (
        about
      )}
      {children}
    </View>
  </PopupScreen>
);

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
