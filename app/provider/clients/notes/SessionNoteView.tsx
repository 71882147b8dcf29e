/*
 * Shows one saved session note for reading: a heading card with the template's name and the time
 * of submission, then a card with the fields. The note is fetched by the route's entry_id, and
 * Loaded decides between skeleton, failure and content. Each field that has a label is handed to
 * ShownField, which chooses how its value looks. Nothing here changes the note.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useQuery } from '@tanstack/react-query';
import { ScrollView, StyleSheet, View } from 'react-native';
import { formatDate } from '../../../core/dates/dates';
import { useParams } from '../../../core/navigation/useParams';
import { Card } from '../../../ui/Card';
import { Loaded } from '../../../ui/Loaded';
import { NoRows } from '../../../ui/NoRows';
import { Page, SkeletonPage } from '../../../ui/Page';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../../ui/theme';
import { getSessionNoteByEntryId } from '../api';
import { CardHead } from './CardHead';
import { ShownField } from './ShownField';
import { noteKeys } from './store';

/** A saved note, to be read. */
export function SessionNoteView() {
  // The id is both the cache key and the argument of the request, so another entry_id is another
  // query and never shows the former note's data.
  const { entry_id } = useParams<'SessionNoteView'>();
  // Shares its key with the edit form, which invalidates it after an update; if this screen is
  // still mounted then, the note is fetched again by itself.
  const note = useQuery({
    queryKey: noteKeys.note(entry_id),
    queryFn: () => getSessionNoteByEntryId(entry_id),
  });
  return (
    <Page title="Session Note">
      <Loaded query={note} waiting={<SkeletonPage />}>
        {({ template_name, submitted_at, fields }) => {
          // What has no caption would be a riddle.
          const shown = fields.filter(({ label }) => label);
          // The name and the time are each left out when empty, with a ternary that gives null,
          // because a bare empty string inside a View is an error in React Native. The line about
          // no fields depends on the note's whole list, not on the filtered one.
          return (
            <ScrollView contentContainerStyle={styles.content}>
              <Card style={styles.heading}>
                {template_name ? (
                  <BoldText size={20} accessibilityRole="header">
                    {template_name}
                  </BoldText>
                ) : null}
                {submitted_at ? (
                  <View style={styles.time}>
                    <Ionicons name="calendar-outline" size={16} color={PALETTE.gray[500]} />
                    <DefaultText size={13} color={PALETTE.gray[600]} style={styles.fill}>
                      {`Submitted: ${formatDate(submitted_at, 'MMM Do YYYY, hh:mm A')}`}
                    </DefaultText>
                  </View>
                ) : null}
              </Card>
              <Card style={styles.card}>
                <CardHead title="Note Content" text="View all field values and uploaded files" />
                <View style={styles.rule} />
                {shown.map((field) => (
                  <ShownField key={field.id} field={field} />
                ))}
                {fields.length === 0 && <NoRows text="No fields available" />}
              </Card>
            </ScrollView>
          );
        }}
      </Loaded>
    </Page>
  );
}

/**
 * The flex on fill lets a long date wrap beside the icon instead of running out of the row.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { gap: SPACE.lg, padding: SPACE.lg },
  heading: { gap: SPACE.sm },
  time: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  card: { gap: SPACE.lg },
  rule: { height: 1, backgroundColor: COLORS.lightGrey },
});
