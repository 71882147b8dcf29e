/*
 * Builds the options menu of one meal from a list of choices. The dots open it through the
 * function that Menu hands to its trigger, and a choice's disabled and onSelect go straight on to
 * its MenuOption.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Menu, MenuOption } from '../../ui/Menu';
import { ToolButton } from '../../ui/ToolButton';
import { DefaultText } from '../../ui/text';
import { PALETTE, SPACE } from '../../ui/theme';

interface Choice {
  /**
   * Taken from the icon component's own props, so that a name it does not declare fails the type
   * check.
   */
  icon: ComponentProps<typeof MaterialIcons>['name'];
  /**
   * Also serves as the React key, so the texts within one menu must differ.
   */
  text: string;
  /**
   * Tints the icon, not the text; gray if left out.
   */
  color?: string;
  disabled?: boolean;
  onSelect: () => void;
}

/** What can be done with a meal, behind the three dots of its row. */
export const MealMenu = ({ name, choices }: { name: string; choices: Choice[] }) => (
  <Menu
    trigger={({ open }) => (
      <ToolButton label={`Options of ${name}`} onPress={open}>
        <Ionicons name="ellipsis-vertical" size={18} color={PALETTE.gray[600]} />
      </ToolButton>
    )}
  >
    {choices.map(({ icon, text, color = PALETTE.gray[700], ...option }) => (
      <MenuOption key={text} {...option}>
        <View style={styles.choice}>
          <MaterialIcons name={icon} size={18} color={color} />
          <DefaultText size={14}>{text}</DefaultText>
        </View>
      </MenuOption>
    ))}
  </Menu>
);

const styles = StyleSheet.create({
  choice: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
});
