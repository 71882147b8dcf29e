/*
 * Lets the user choose several options of a template field from a menu whose trigger shows the
 * chosen ones as chips that can be removed. Nothing is kept here: the chosen ids come in as a
 * prop, and a tick or a chip's cross hands the list made by `toggled` to `onChange`. Chips and
 * ticks therefore change only when the parent passes the new ids back.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { StyleSheet, View } from 'react-native';
import { Menu } from '../../../ui/Menu';
import { Press } from '../../../ui/Press';
import { Tick } from '../../../ui/Tick';
import { DefaultText } from '../../../ui/text';
import { FILL, HINT, PALETTE, RADIUS, SPACE, TOUCH } from '../../../ui/theme';
import type { TemplateField } from '../ehrRecords';
import { type OptionId, toggled } from '../templates/form';

interface Props {
  field: TemplateField;
  selectedOptionIds: OptionId[];
  /**
   * Gets the complete new list, not just the id that was pressed.
   */
  onChange: (ids: OptionId[]) => void;
}

/** Several options of a list. It stays open, and the chosen ones stand in the field. */
export function MultiSelectDropdown({ field, selectedOptionIds: chosen, onChange }: Props) {
  // Ids are compared as text, so a stored `'3'` matches an option whose id is the number 3; a
  // strict comparison would leave it unticked.
  const isChosen = ({ id }: { id: OptionId }) => chosen.some((one) => String(one) === String(id));
  // Filtering the options and not the ids puts the chips in the order of the list and drops ids
  // that no option has. With options 1, 2, 3 and `[3, 1]` chosen, the chips read 1, 3.
  const shown = field.options.filter(isChosen);
  // The menu may be five triggers high: 240 for a trigger of 48, and more when chips wrap onto
  // further lines. The button that opens it is a sibling of the chips, not their parent, because
  // each cross is a button that needs its own press. That is also why its label has to name the
  // chosen options itself.
  return (
    <Menu
      matchWidth
      maxHeight={(trigger) => 5 * trigger.height}
      trigger={({ open, isOpen }) => (
        <View style={styles.trigger}>
          {/* It lies beneath the chips, and they let through whatever does not meet a cross. */}
          <Press
            accessibilityRole="combobox"
            accessibilityLabel={[field.label, ...shown.map(({ label }) => label)].join(', ')}
            aria-expanded={isOpen}
            onPress={open}
            style={FILL}
          />
          <View style={styles.chips}>
            {shown.map(({ id, label }) => (
              <View key={id} style={styles.chip}>
                <View style={styles.label}>
                  <DefaultText size={13} numberOfLines={1}>
                    {label}
                  </DefaultText>
                </View>
                <Press
                  accessibilityLabel={`Remove ${label}`}
                  hitSlop={SPACE.md}
                  onPress={() => onChange(toggled(chosen, id))}
                >
                  <MaterialIcons name="close" size={16} color={PALETTE.gray[600]} />
                </Press>
              </View>
            ))}
            {shown.length === 0 && (
              <View style={styles.label}>
                <DefaultText size={14} color={HINT}>
                  {field.placeholder || 'Select options'}
                </DefaultText>
              </View>
            )}
          </View>
          <View style={styles.label}>
            <MaterialIcons name="keyboard-arrow-down" size={22} color="black" />
          </View>
        </View>
      )}
    >
      <View style={styles.options}>
        {field.options.map((option) => (
          <Tick
            key={option.id}
            label={option.label}
            isTicked={isChosen(option)}
            onPress={() => onChange(toggled(chosen, option.id))}
          />
        ))}
      </View>
    </Menu>
  );
}

/**
 * `box-none` lets a touch on the container fall through to the button beneath while its children
 * can still be pressed; `none` takes text and arrow out of touch altogether. Without them a press
 * on a chip's label would not open the menu.
 */
const styles = StyleSheet.create({
  trigger: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    borderBottomWidth: 1,
    borderBottomColor: PALETTE.gray[300],
  },
  chips: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: SPACE.sm,
    paddingVertical: SPACE.sm,
    pointerEvents: 'box-none',
  },
  chip: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.xs,
    paddingHorizontal: SPACE.sm,
    paddingVertical: SPACE.xs,
    borderRadius: RADIUS.pill,
    backgroundColor: PALETTE.blue[50],
    pointerEvents: 'box-none',
  },
  label: { flexShrink: 1, pointerEvents: 'none' },
  options: { paddingHorizontal: SPACE.md },
});
