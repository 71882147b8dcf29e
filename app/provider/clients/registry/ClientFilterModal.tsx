/*
 * Draws the side panel in which the client list is narrowed: by onboarding on the invited tab, by
 * status on the other. It keeps no state. The marked option comes in through the choices, a tap
 * goes back to the owner as a partial change, and the list itself is touched only through apply or
 * reset.
 */
import { StyleSheet, View } from 'react-native';
import { FormButton } from '../../../ui/FormButton';
import { Press } from '../../../ui/Press';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH } from '../../../ui/theme';
import { ONBOARDING, type Onboarding, STATUSES, type Status, type Tab } from './rows';
import { SidePanel } from './SidePanel';

/**
 * Both filters stand side by side, so what was applied on one tab is still there after a visit to
 * the other.
 */
export interface Filters {
  onboarding: Onboarding;
  status: Status;
}

interface Props {
  tab: Tab;
  isOpen: boolean;
  onClose: () => void;
  choices: Filters;
  /**
   * Gets only the field that was tapped, such as { status }, so the owner has to merge it into the
   * choices or the other filter is lost.
   */
  onChoose: (choice: Partial<Filters>) => void;
  apply: () => void;
  reset: () => void;
}

/** Holds its choices back until they are applied. */
export function ClientFilterModal({ tab, choices, onChoose, apply, reset, ...panel }: Props) {
  // What remains in panel is isOpen and onClose, which go on to the side panel unchanged.
  return (
    <SidePanel {...panel} title="Filter Clients" background="#f5f7fb">
      {tab === 'invited' ? (
        <Section
          title="Onboarding"
          options={Object.keys(ONBOARDING) as Onboarding[]}
          chosen={choices.onboarding}
          onChoose={(onboarding) => onChoose({ onboarding })}
        />
      ) : (
        <Section
          title="Status"
          options={STATUSES}
          chosen={choices.status}
          onChoose={(status) => onChoose({ status })}
        />
      )}
      <View style={styles.buttons}>
        <FormButton label="Apply Filters" onPress={apply} />
        <FormButton isOutlined label="Reset Filters" onPress={reset} />
      </View>
    </SidePanel>
  );
}

/**
 * The type parameter ties options, chosen and onChoose together, so a section of statuses cannot
 * report an onboarding option.
 */
interface SectionProps<Option extends string> {
  title: string;
  options: readonly Option[];
  chosen: Option;
  onChoose: (option: Option) => void;
}

/**
 * Only 'All' gets the title added, so under "Status" it reads "All Status". The option is also the
 * React key, so no option may stand twice in a section.
 */
const Section = <Option extends string>(section: SectionProps<Option>) => (
  <View accessibilityRole="radiogroup" accessibilityLabel={section.title}>
    <BoldText size={14} color={PALETTE.gray[600]}>
      {section.title}
    </BoldText>
    {section.options.map((option) => (
      <FilterRadioRow
        key={option}
        label={option === 'All' ? `All ${section.title}` : option}
        selected={option === section.chosen}
        onPress={() => section.onChoose(option)}
      />
    ))}
  </View>
);

interface RowProps {
  label: string;
  selected: boolean;
  onPress: () => void;
}

/**
 * The dot is mounted only while the row is selected, and aria-checked tells a screen reader the
 * same.
 */
const FilterRadioRow = ({ label, selected, onPress }: RowProps) => (
  <Press
    accessibilityRole="radio"
    accessibilityLabel={label}
    aria-checked={selected}
    onPress={onPress}
    style={styles.row}
  >
    <View style={[styles.ring, selected && styles.chosen]}>
      {selected && <View style={styles.dot} />}
    </View>
    <DefaultText size={14} style={styles.label}>
      {label}
    </DefaultText>
  </Press>
);

/**
 * A radius of half the width makes the circles: 10 for the ring of 20, 5 for the dot of 10.
 */
const styles = StyleSheet.create({
  buttons: { gap: SPACE.md },
  row: { minHeight: TOUCH, flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  ring: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: PALETTE.gray[500],
    borderRadius: 10,
  },
  chosen: { borderColor: COLORS.blueDark },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: COLORS.blueDark },
  label: { flexShrink: 1 },
});
