import type { ReactNode } from 'react';
import { ImageBackground, StatusBar, StyleSheet, View } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';
import { Screen } from '../../ui/Screen';
import { COLUMN } from '../../ui/theme';

interface Props {
  /** Usually a `RoomHeader`. */
  header: ReactNode;
  /** The conversation. */
  children: ReactNode;
  /** Stands under it, above the keyboard: usually a composer. */
  foot?: ReactNode;
}

/** The frame of every conversation: with people, assistants and support. */
export const ChatFrame = ({ header, children, foot }: Props) => (
  <Screen>
    <StatusBar barStyle="dark-content" />
    {header}
    <ImageBackground
      source={require('../../images/chat-background.png')}
      resizeMode="repeat"
      // Else the picture covers no more than its own size in a browser.
      imageStyle={styles.paper}
      style={styles.fill}
    >
      <KeyboardAvoidingView behavior="padding" automaticOffset style={styles.fill}>
        {children}
        {foot ? <View style={styles.foot}>{foot}</View> : null}
      </KeyboardAvoidingView>
    </ImageBackground>
  </Screen>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  paper: { width: '100%', height: '100%' },
  foot: { ...COLUMN, padding: 8 },
});
