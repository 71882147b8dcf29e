import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { BorderLessSelect } from '../../ui/selects/BorderLessSelect';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText } from '../../ui/text';
import { COLORS, RADIUS, SPACE } from '../../ui/theme';
import { useGoBack } from '../../ui/useGoBack';
import type { PathwayService } from '../records';

interface Props {
  /** Without any there is nothing to choose. */
  availableServices: { value: string; label: string }[];
  selectedServiceId: number;
  setSelectedServiceId: (serviceId: number) => void;
  title: string;
  /** The services are not there yet. */
  isLoading?: boolean;
}

export const serviceOptions = (services: PathwayService[] | undefined, all: string) => [
  { value: '0', label: all },
  ...(services ?? []).map(({ id, service_name }) => ({ value: String(id), label: service_name })),
];

/** The way back, the title, and the service that the screen is about. */
export function PathwayHeader({
  availableServices,
  selectedServiceId,
  setSelectedServiceId,
  title,
  isLoading = false,
}: Props) {
  const goBack = useGoBack();
  return (
    <View style={styles.bar}>
      <ToolButton label="Back" onPress={goBack}>
        <Ionicons name="chevron-back" size={24} color={COLORS.blueDark} />
      </ToolButton>
      <BoldText
        size={20}
        maxFontSizeMultiplier={1.3}
        color={COLORS.textColorDark}
        accessibilityRole="header"
        style={styles.title}
      >
        {title}
      </BoldText>
      {availableServices.length > 0 && (
        <BorderLessSelect
          options={availableServices}
          value={String(selectedServiceId)}
          onChange={(value) => setSelectedServiceId(Number(value))}
          style={[styles.choice, isLoading && styles.off]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.xs,
    paddingRight: SPACE.lg,
    paddingVertical: SPACE.sm,
  },
  title: { flex: 1 },
  choice: {
    paddingHorizontal: SPACE.md,
    borderRadius: RADIUS.md,
    backgroundColor: '#ffffff80',
  },
  off: { pointerEvents: 'none', opacity: 0.5 },
});
