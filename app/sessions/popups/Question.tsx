/*
 * Lays out a popup with an icon, a title, a text and two buttons, for the screens that ask
 * something about sessions. The caller supplies the words and what the yes button does, while Skip
 * is the same for all and returns to the screen before. Nothing is stored when a question is
 * skipped.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SnapPoint } from '../../ui/BottomSheet';
import { ButtonPair } from '../../ui/ButtonPair';
import { PopupScreen } from '../../ui/PopupScreen';
import { BoldText, DefaultText } from '../../ui/text';
import { SPACE } from '../../ui/theme';
import { useGoBack } from '../../ui/useGoBack';

interface Props {
  snapPoints: SnapPoint[];
  icon: ReactElement;
  title: string;
  text: string;
  /**
   * The label of the confirming button; the other one is fixed.
   */
  yes: string;
  /** Puts the screen where it is answered in the popup's place. */
  onYes: () => void;
}

/** What the start of the app asks about a session; it can wait. */
export function Question({ snapPoints, icon, title, text, yes, onYes }: Props) {
  const goBack = useGoBack();
  return (
    <PopupScreen snapPoints={snapPoints}>
      <View style={styles.content}>
        <View style={styles.words}>
          {icon}
          <BoldText size={18} accessibilityRole="header" style={styles.centred}>
            {title}
          </BoldText>
          <DefaultText size={16} style={styles.centred}>
            {text}
          </DefaultText>
        </View>
        <ButtonPair no={{ label: 'Skip', onPress: goBack }} yes={{ label: yes, onPress: onYes }} />
      </View>
    </PopupScreen>
  );
}

/**
 * The words grow into the free height and centre themselves there, which pushes the buttons to the
 * lower end of the sheet.
 */
const styles = StyleSheet.create({
  content: {
    flex: 1,
    alignItems: 'center',
    gap: SPACE.md,
    padding: SPACE.lg,
    paddingTop: 0,
  },
  words: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: SPACE.sm },
  centred: { textAlign: 'center' },
});
