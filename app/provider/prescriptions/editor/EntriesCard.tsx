/*
 * Frames a group of entries in a card whose heading line also carries a button for adding another.
 * EntriesCard holds no state: it passes its title to AddButton as the thing being added, shows the
 * children below and leaves it to the caller what adding means. AddButton is exported too, so that
 * a card without this heading can offer the same control.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '../../../ui/Card';
import { Press } from '../../../ui/Press';
import { BoldText } from '../../../ui/text';
import { COLORS, RADIUS, SPACE, TOUCH } from '../../../ui/theme';

interface Props {
  title: string;
  /** The word for adding, in the prescription's language. */
  add: string;
  onAdd: () => void;
  children: ReactNode;
}

/** A titled list to which something can be added. */
export const EntriesCard = ({ title, add, onAdd, children }: Props) => (
  <Card>
    <View style={styles.head}>
      <BoldText size={15} accessibilityRole="header" style={styles.title}>
        {title}
      </BoldText>
      <AddButton label={add} about={title} onPress={onAdd} />
    </View>
    {children}
  </Card>
);

interface AddButtonProps {
  label: string;
  /** What is added, for a screen reader. */
  about: string;
  onPress: () => void;
}

/**
 * The visible text is just "+ Add", but a screen reader also gets the subject: label "Add" with
 * about "Medicine" is read as "+ Add Medicine". Several of these buttons on one screen can thus be
 * told apart.
 */
export const AddButton = ({ label, about, onPress }: AddButtonProps) => (
  <Press accessibilityLabel={`+ ${label} ${about}`} onPress={onPress} style={styles.add}>
    <BoldText size={13} color={COLORS.blueDark}>{`+ ${label}`}</BoldText>
  </Press>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  title: { flex: 1 },
  add: {
    minHeight: TOUCH,
    justifyContent: 'center',
    paddingHorizontal: SPACE.md,
    borderRadius: RADIUS.md,
    backgroundColor: COLORS.screenBg,
  },
});
