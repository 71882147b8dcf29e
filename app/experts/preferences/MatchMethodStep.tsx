/*
 * Shows two cards, one for each way of finding an expert, and marks the one that equals `method`.
 * The parent holds the choice: a press sends the card's fixed value up, and the mark moves when
 * the new `method` comes back. The card itself knows nothing of the methods and just draws what it
 * is given.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '../../ui/Press';
import { Tag } from '../../ui/Tag';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE } from '../../ui/theme';
import type { MatchMethod } from './submitPreferences';
import type { FormTexts } from './texts';

interface Props {
  method: MatchMethod;
  /**
   * Also called when the chosen card is pressed again. There is no way to choose neither.
   */
  onChange: (method: MatchMethod) => void;
  t: FormTexts;
}

/** Asks whether the client or the server looks for the expert. */
export const MatchMethodStep = ({ method, onChange, t }: Props) => (
  <View style={styles.body}>
    <BoldText size={17} accessibilityRole="header" style={styles.centred}>
      {t.howFindExpert}
    </BoldText>
    <DefaultText size={14} color={PALETTE.gray[600]} style={styles.centred}>
      {t.howFindExpertDesc}
    </DefaultText>
    <Method
      icon="flash"
      title={t.autoMatch}
      text={t.autoMatchDesc}
      badge={t.recommended}
      isChosen={method === 'auto-match'}
      onPress={() => onChange('auto-match')}
    />
    <Method
      icon="search"
      title={t.browseChoose}
      text={t.browseChooseDesc}
      isChosen={method === 'browse'}
      onPress={() => onChange('browse')}
    />
  </View>
);

interface MethodProps {
  /**
   * Taken from the icon component's own props, so a name outside that set doesn't compile.
   */
  icon: ComponentProps<typeof Ionicons>['name'];
  title: string;
  text: string;
  badge?: string;
  isChosen: boolean;
  onPress: () => void;
}

/**
 * The label joins title and text, so that a screen reader gets both in one go. Being chosen
 * changes the border, the background, the colour of both icons and the shape of the right one, so
 * it doesn't hang on colour alone.
 */
const Method = ({ icon, title, text, badge, isChosen, onPress }: MethodProps) => (
  <Press
    accessibilityRole="radio"
    accessibilityLabel={`${title}. ${text}`}
    aria-checked={isChosen}
    onPress={onPress}
    style={[styles.card, isChosen && styles.chosen]}
  >
    <Ionicons name={icon} size={24} color={isChosen ? COLORS.blueDark : PALETTE.gray[500]} />
    <View style={styles.fill}>
      <BoldText size={15}>{title}</BoldText>
      <DefaultText size={13} color={PALETTE.gray[600]}>
        {text}
      </DefaultText>
      {badge && <Tag label={badge} hue="green" style={styles.badge} />}
    </View>
    <Ionicons
      name={isChosen ? 'radio-button-on' : 'radio-button-off'}
      size={22}
      color={isChosen ? COLORS.blueDark : PALETTE.gray[500]}
    />
  </Press>
);

/**
 * `fill` lets the texts take the width between the two icons; the badge sits below them at the
 * right.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  body: { gap: SPACE.md },
  centred: { textAlign: 'center' },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    padding: SPACE.md,
    borderWidth: 1,
    borderColor: PALETTE.gray[200],
    borderRadius: RADIUS.md,
  },
  chosen: { borderColor: COLORS.blueDark, backgroundColor: PALETTE.blue[50] },
  badge: { alignSelf: 'flex-end', marginTop: SPACE.sm },
});
