/*
 * Turns the pathways of a service into sections and shows them as a list of cards to tick. The
 * ticked ids come from the parent and presses go back to it, so the list itself holds no choice.
 * The two helpers are shared with the screen around it, which needs the same idea of what is on
 * offer.
 */
import { SectionList, StyleSheet } from 'react-native';
import { RowGap } from '../../ui/RowGap';
import { BoldText } from '../../ui/text';
import { COLORS, SPACE } from '../../ui/theme';
import type { Pathway, ServicePathways } from '../records';
import { PathwayOptionCard } from './PathwayOptionCard';

export interface PathwaySection {
  /**
   * Absent when a catalogue is not divided into groups; the section then has no heading.
   */
  title?: string;
  data: Pathway[];
}

/** What a service offers to clients, the recommended ones first. */
export const sectionsOf = ({ corporate_pathway, general_pathway }: ServicePathways) =>
  [
    { title: 'Recommended', data: corporate_pathway },
    { title: 'Pathways', data: general_pathway },
  ].filter(({ data }) => data.length > 0);

/** Of these pathways those that a list offers. What is offered no longer can be neither seen nor followed. */
export const offeredIn = (sections: PathwaySection[], ids: number[]) =>
  ids.filter((id) => sections.some(({ data }) => data.some((one) => one.id === id)));

interface Props {
  sections: PathwaySection[];
  /**
   * Looked up by id for each row, so the order of these ids has no bearing on the order shown.
   */
  selectedPathwayIds: number[];
  /**
   * Handed to the cards as it is: leaving it out stops ticking in the whole list at once.
   */
  onToggle?: (pathwayId: number) => void;
}

/** Pathways to tick, under their headings. */
export const UserPathwayList = ({ sections, selectedPathwayIds, onToggle }: Props) => (
  <SectionList
    sections={sections}
    keyExtractor={({ id }) => String(id)}
    stickySectionHeadersEnabled={false}
    contentContainerStyle={styles.list}
    ItemSeparatorComponent={RowGap}
    renderSectionHeader={({ section: { title } }) =>
      title ? (
        <BoldText
          size={16}
          color={COLORS.blueDark}
          accessibilityRole="header"
          style={styles.heading}
        >
          {title}
        </BoldText>
      ) : null
    }
    renderItem={({ item }) => (
      <PathwayOptionCard
        pathway={item}
        isSelected={selectedPathwayIds.includes(item.id)}
        onToggle={onToggle}
      />
    )}
  />
);

const styles = StyleSheet.create({
  list: { paddingHorizontal: SPACE.lg, paddingBottom: SPACE.xl },
  heading: { paddingTop: SPACE.lg, paddingBottom: SPACE.sm },
});
