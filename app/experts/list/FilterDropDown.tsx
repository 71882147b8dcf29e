/*
 * Shows one filter as a labelled field and opens a menu with its options. The choice itself is not
 * stored here: the field and the ticks are drawn from the filter that is passed in. A pressed
 * option goes out through `onChange` together with the filter's name, and its effect shows once a
 * changed filter comes back as a prop. Options of a multi filter report at once and leave the menu
 * open, while those of a single filter report through the menu's `close`.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Menu, useMenuChoice } from '../../ui/Menu';
import { Press } from '../../ui/Press';
import { BoldText, DefaultText } from '../../ui/text';
import { CHOICE_FIELD, COLORS, PALETTE, SPACE, TOUCH } from '../../ui/theme';
import { CLEAR_ALL, type ExpertFilter } from './filters';

interface Props {
  filter: ExpertFilter;
  /**
   * Gets the option just as it stands in the list, "Clear All" and "-No Filter-" included. The
   * receiver has to tell these two from real values, as `pick` does.
   */
  onChange: (name: string, option: string) => void;
}

/** One filter with its menu, which stays open while several options may be chosen. */
export function FilterDropDown({ filter, onChange }: Props) {
  const { name, iconName, value, options } = filter;
  // The shorter side limits the menu's height, so turning the phone does not change it: a window
  // of 400 by 800 gives 0.75 * 400 = 300 either way up.
  const { width, height } = useWindowDimensions();
  // Only the shown label gets the capital, "languages" becoming "Languages". `onChange` must get
  // the name unchanged, because choices are kept under it.
  const label = name.charAt(0).toUpperCase() + name.slice(1);
  // An empty choice joins to an empty string, which is falsy and gives way to "Select". Two
  // languages read "English, Hindi".
  const text = value.join(', ') || 'Select';
  return (
    <View style={styles.filter}>
      <View style={styles.label}>
        <Ionicons name={iconName} size={16} color={COLORS.blueDark} />
        <BoldText size={13} numberOfLines={1} style={styles.text}>
          {label}
        </BoldText>
      </View>
      <Menu
        matchWidth
        maxHeight={0.75 * Math.min(width, height)}
        trigger={({ open, isOpen }) => (
          <Press
            accessibilityRole="combobox"
            accessibilityLabel={`${label}: ${text}`}
            aria-expanded={isOpen}
            onPress={open}
            style={CHOICE_FIELD}
          >
            <DefaultText
              size={13}
              color={value.length > 0 ? 'black' : PALETTE.gray[500]}
              numberOfLines={1}
              style={styles.text}
            >
              {text}
            </DefaultText>
            <Ionicons name="chevron-down" size={16} color={PALETTE.gray[500]} />
          </Press>
        )}
      >
        {(trigger) => (
          // Some names are wider than half of a small phone.
          <ScrollView horizontal>
            <View style={{ width: Math.max(OPTION_WIDTH, trigger.width) }}>
              {options.map((option) => (
                <Option
                  key={option}
                  option={option}
                  isMulti={filter.type === 'multi'}
                  isChosen={value.includes(option)}
                  onPress={() => onChange(name, option)}
                />
              ))}
            </View>
          </ScrollView>
        )}
      </Menu>
    </View>
  );
}

/**
 * The least width of the options. A wider field widens them too: with a trigger of 220 they get
 * 220, with one of 150 they stay at 180.
 */
const OPTION_WIDTH = 180;

interface OptionProps {
  option: string;
  isMulti: boolean;
  isChosen: boolean;
  onPress: () => void;
}

function Option({ option, isMulti, isChosen, onPress }: OptionProps) {
  const close = useMenuChoice();
  // "Clear All" is an action among the values of a multi filter, so it gets no box and the role of
  // a menu item. It still leaves the menu open, since `onPress` below looks at `isMulti` and not
  // at this flag.
  const hasBox = isMulti && option !== CLEAR_ALL;
  const color = isChosen ? COLORS.blueDark : 'black';
  return (
    <Press
      isRow
      accessibilityRole={hasBox ? 'checkbox' : 'menuitem'}
      aria-checked={hasBox ? isChosen : undefined}
      aria-selected={hasBox ? undefined : isChosen}
      onPress={isMulti ? onPress : () => close(onPress)}
      style={[styles.option, isChosen && styles.chosen]}
    >
      {hasBox && (
        <MaterialIcons
          name={isChosen ? 'check-box' : 'check-box-outline-blank'}
          size={20}
          color={isChosen ? COLORS.blueDark : PALETTE.gray[500]}
        />
      )}
      <DefaultText size={13} color={color} style={styles.text}>
        {option}
      </DefaultText>
    </Press>
  );
}

const styles = StyleSheet.create({
  // Two of them share a row.
  filter: { flexBasis: '45%', flexGrow: 1, gap: SPACE.xs },
  label: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
  text: { flexShrink: 1 },
  option: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    paddingHorizontal: SPACE.md,
    paddingVertical: SPACE.xs,
  },
  chosen: { backgroundColor: PALETTE.blue[50] },
});
