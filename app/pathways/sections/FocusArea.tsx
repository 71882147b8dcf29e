/*
 * Shows the chosen pathways as chips and leads to the place where the choice is changed. The query
 * belongs to the caller; StatsSection takes the same kind of result and leaves the error and its
 * retry to this card. The pencil in the head, the button for an empty choice and the group of
 * chips, which is one single button, all call the same handler.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { UseQueryResult } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { usePageTexts } from '../../core/i18n/useTranslate';
import { FormButton } from '../../ui/FormButton';
import { NotLoaded, RetryLine } from '../../ui/Loaded';
import { Spinner } from '../../ui/loaders';
import { Press } from '../../ui/Press';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE } from '../../ui/theme';
import type { SelectedPathways } from '../records';
import { pathwayTexts } from '../texts';
import { SectionCard } from './SectionCard';

interface Props {
  selected: UseQueryResult<SelectedPathways>;
  /**
   * Above 0 for one service. 0 is the value that serviceOptions gives to the entry for all of
   * them, and the head then goes without its edit button.
   */
  selectedServiceId: number;
  /** Where the choice is made is up to the screen. */
  handleFocusAreaChange: () => void;
}

/** The pathways that somebody has chosen of a service. */
export function FocusArea({ selected, selectedServiceId, handleFocusAreaChange }: Props) {
  const t = usePageTexts(pathwayTexts);
  // Undefined means that there is no answer yet, an empty array that nothing is chosen. The two
  // must stay apart, or somebody without a choice would see a loading state in place of the
  // button.
  const pathways = selected.data?.pathways;
  return (
    <SectionCard
      icon={{ name: 'lightbulb', color: PALETTE.orange[400] }}
      title={t['focus-area']}
      text={t['select-key-concern-areas']}
      aside={
        selectedServiceId > 0 && pathways ? (
          <ToolButton label={t['choose-focus-area']} onPress={handleFocusAreaChange}>
            <MaterialIcons name="mode-edit" size={24} color={COLORS.blueDark} />
          </ToolButton>
        ) : null
      }
    >
      {!pathways ? (
        <NotLoaded
          query={selected}
          waiting={<Spinner size="large" />}
          failed={(error, retry) => <RetryLine error={error} retry={retry} />}
        />
      ) : pathways.length === 0 ? (
        <FormButton label={t['choose-focus-area']} isBusy={false} onPress={handleFocusAreaChange} />
      ) : (
        <Press onPress={handleFocusAreaChange} style={styles.chips}>
          {pathways.map(({ id, name }) => (
            <View key={id} style={styles.chip}>
              <BoldText size={13} color={PALETTE.blue[600]} style={styles.name}>
                {name}
              </BoldText>
            </View>
          ))}
        </Press>
      )}
    </SectionCard>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: SPACE.sm },
  chip: {
    maxWidth: '100%',
    paddingHorizontal: SPACE.md,
    paddingVertical: 6,
    borderRadius: RADIUS.pill,
    backgroundColor: PALETTE.sky[50],
  },
  name: { textAlign: 'center' },
});
