/*
 * Writes a new note about a session or changes a saved one, on a form that both ways share. The
 * route's entry_id decides: with it the stored note is fetched first and fills the form; without
 * it the templates for the service are fetched and the first of them is taken. The form keeps two
 * things in step: the id of the chosen template and the opening in which the entries live. After a
 * save the session's cached notes are marked stale, so that lists on show are read again.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import { queryClient } from '../../../core/http/queryClient';
import { useParams } from '../../../core/navigation/useParams';
import { Card } from '../../../ui/Card';
import { FormButton } from '../../../ui/FormButton';
import { InputDropMenu } from '../../../ui/inputs/InputDropMenu';
import { Loaded, NotLoaded, RetryLine } from '../../../ui/Loaded';
import { Spinner } from '../../../ui/loaders';
import { NoRows } from '../../../ui/NoRows';
import { Page, SkeletonPage } from '../../../ui/Page';
import { showSnackbar } from '../../../ui/snackbar';
import { BoldText } from '../../../ui/text';
import { SPACE } from '../../../ui/theme';
import { useLeave } from '../../../ui/useGoBack';
import { getSessionNoteByEntryId, getTemplateList } from '../api';
import type { TemplateSummary } from '../ehrRecords';
import { answersOf, type FieldValues, formOf } from '../templates/form';
import { answersOfNote } from '../templates/stored';
import { useOpened } from '../templates/useOpened';
import { useTemplate } from '../templates/useTemplate';
import { openingOf, useTemplateForm } from '../templates/useTemplateForm';
import { NoteField } from './NoteField';
import { noteKeys, notesOf } from './store';

/**
 * Language and country of a new note, and the fallback for a saved note where either is empty.
 */
const LANGUAGE = 'en';
const COUNTRY = 'all';
/**
 * Handed to the retry line in place of the query's own error, whatever went wrong.
 */
const noTemplate = new Error('Failed to load template');

/** A new note about a session, or a saved one to be changed. */
export function SessionNoteEdit() {
  const { session_id, session_type, entry_id } = useParams<'SessionNoteEdit'>();
  return (
    <Page title={entry_id ? 'Edit Note' : 'Add Note'}>
      {entry_id ? (
        <SavedNote key={entry_id} entryId={entry_id} />
      ) : (
        <NewNote key={`${session_type} ${session_id}`} />
      )}
    </Page>
  );
}

/**
 * Holds the form back until the stored note is there, because NoteForm keeps its template in
 * state, and state takes the given value on the first render only.
 */
function SavedNote({ entryId }: { entryId: number }) {
  const { opened, query } = useOpened(noteKeys.note(entryId), () =>
    getSessionNoteByEntryId(entryId),
  );
  if (!opened) return <NotLoaded query={query} waiting={<SkeletonPage />} />;
  // With || below, an empty string falls back just as a missing value does.
  const { template_id, country_code, language_code } = opened;
  return (
    <NoteForm
      entryId={entryId}
      answers={answersOfNote(opened)}
      template={template_id}
      country={country_code || COUNTRY}
      language={language_code || LANGUAGE}
    />
  );
}

/**
 * Takes no props: it reads the service from the route, and its key in the parent mounts it anew
 * for another session.
 */
function NewNote() {
  const { service_id } = useParams<'SessionNoteEdit'>();
  const templates = useQuery({
    queryKey: noteKeys.templates(service_id, LANGUAGE),
    queryFn: () => getTemplateList(service_id, LANGUAGE),
  });
  // An empty list makes choice[0]?.id undefined. The form then says that there are no templates
  // and leaves out the card with the fields.
  return (
    <Loaded query={templates} waiting={<SkeletonPage />}>
      {(choice) => (
        <NoteForm choice={choice} template={choice[0]?.id} country={COUNTRY} language={LANGUAGE} />
      )}
    </Loaded>
  );
}

/**
 * Filled in two ways: a saved note brings entryId and answers, a new one brings choice. The
 * template menu appears only where choice is given, so a saved note stays with its template.
 */
interface Props {
  entryId?: number;
  answers?: FieldValues;
  /** The template at first. */
  template?: number;
  /** Of a new note, whose template can be chosen. */
  choice?: TemplateSummary[];
  country: string;
  language: string;
}

function NoteForm({ entryId, answers, template: first, choice, country, language }: Props) {
  const { session_id, session_type } = useParams<'SessionNoteEdit'>();
  const leave = useLeave();
  // Starts from the prop and then goes its own way; a later change of the prop would not reach it.
  const [templateId, setTemplateId] = useState(first);
  // Follows the state above, so choosing another template also asks for that template's fields.
  const template = useTemplate(templateId, country, language);
  // Builds an opening from three parts: the store that reads and writes notes with these facts, a
  // form made from the given answers, and the entry to be changed, if there is one. A new note has
  // no answers, so its form starts without entries. Where no template is chosen, the id in the
  // facts is 0.
  const blank = (template_id = 0) =>
    openingOf(
      notesOf({
        template_id,
        session_id,
        session_type,
        country_short_code: country,
        language_code: language,
      }),
      formOf(answers),
      entryId,
    );
  // The first argument is a function that builds the opening for the template held in state. The
  // last one runs after a save: the caches are marked first, and the screen is left only if isAll
  // is true, so otherwise the user stays on the form.
  const note = useTemplateForm(
    () => blank(templateId),
    'Your note was not saved',
    (isAll) => {
      // The list may be on show already, where the answer was not waited for.
      void queryClient.invalidateQueries({ queryKey: noteKeys.pages(session_id) });
      // The reading view uses this same key, so without this it could go on showing the answers
      // from before the change.
      if (entryId) void queryClient.invalidateQueries({ queryKey: noteKeys.note(entryId) });
      showSnackbar(`Note ${entryId ? 'updated' : 'saved'} successfully`);
      if (isAll) leave();
    },
  );

  // Sets the template and its opening together. Changing one alone would show the fields of one
  // template over the entries and store of another.
  const open = (id: number | undefined, opening: typeof note.opening) => {
    setTemplateId(id);
    note.setOpening(opening);
  };
  // Switches a new note to another template. Choosing 7 while 5 is shown opens an empty form for
  // 7; if there were unsaved entries, the snackbar offers to bring 5 back with them.
  const choose = (id: number) => {
    // Compared as strings, so that 5 and "5" count as the same template and choosing the current
    // one again does not wipe the entries.
    if (String(id) === String(templateId)) return;
    open(id, blank(id));
    // Still the value of the render in which the choice was made, as are templateId and
    // note.opening in undo below. That is why undo brings back the former opening and not the one
    // just set.
    if (!note.isUnsaved) return;
    // A slip of the thumb must not cost a long note.
    const undo = () => open(templateId, note.opening);
    showSnackbar('The former entries were removed', {
      action: { label: 'Undo', onPress: undo },
    });
  };

  // The fields and the save button read this same form. Saving stays disabled until the template
  // has loaded and the form holds at least one answer.
  const { form } = note.opening;
  return (
    <KeyboardAwareScrollView bottomOffset={72} contentContainerStyle={styles.content}>
      {choice && (
        <Card style={styles.card}>
          <Heading text="Select Template" />
          {choice.length > 0 ? (
            <InputDropMenu
              label="Template"
              options={choice.map(({ id, name }) => ({ label: name, value: id }))}
              value={templateId}
              // What is being sent would be gone if it failed.
              disabled={note.isSaving}
              onChange={(id) => id !== '' && choose(id)}
            />
          ) : (
            <NoRows text="No templates available" />
          )}
        </Card>
      )}
      {templateId ? (
        <Card style={styles.card}>
          <Heading text="Template Fields" />
          {template.data ? (
            template.data.fields.map((field) => (
              <NoteField key={field.id} field={field} form={form} change={note.change} />
            ))
          ) : (
            <NotLoaded
              query={template}
              waiting={<Spinner />}
              failed={(_, retry) => <RetryLine error={noTemplate} retry={retry} />}
            />
          )}
          {template.data?.fields.length === 0 && <NoRows text="No fields in this template" />}
        </Card>
      ) : null}
      <View>
        <FormButton
          icon="save-outline"
          label={entryId ? 'Update Note' : 'Save Note'}
          isBusy={note.isSaving}
          disabled={!template.data || answersOf(form).length === 0}
          onPress={note.save}
        />
      </View>
    </KeyboardAwareScrollView>
  );
}

/**
 * The header role lets a screen reader jump between the cards.
 */
const Heading = ({ text }: { text: string }) => (
  <BoldText size={16} accessibilityRole="header">
    {text}
  </BoldText>
);

const styles = StyleSheet.create({
  content: { gap: SPACE.lg, padding: SPACE.lg },
  card: { gap: SPACE.lg },
});
