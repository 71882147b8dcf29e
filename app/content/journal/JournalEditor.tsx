/*
 * Lets somebody write a new entry, with a prompt over the fields, and puts a list of all prompts
 * in the form's place when asked. The texts belong to the parent: typing and picking a prompt both
 * go up through onChange and come back as texts. Kept here are just the state of the panel, the
 * pick and whether the list is open.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { messageOf } from '../../core/http/errors';
import { Form } from '../../ui/Form';
import { BackDropLoader } from '../../ui/loaders';
import { Press } from '../../ui/Press';
import { showFailure } from '../../ui/snackbar';
import { BoldText } from '../../ui/text';
import { PALETTE, SPACE, TOUCH } from '../../ui/theme';
import { useBackLayer, useOnOpenRoute } from '../../ui/useBackLayer';
import { type EntryTexts, suggestionsQuery } from './api';
import { EntryFields, type FieldsProps, RoomLeft } from './EntryFields';
import { PromptList } from './PromptList';
import { PromptPanel } from './PromptPanel';
import { titleFrom } from './prompts';

const PLACEHOLDERS = { title: 'Add title...', content: 'Start writing...' };

const AGAIN = 'Show suggestions again';

interface Props {
  texts: EntryTexts;
  /**
   * Carries just the fields that change, so the receiver has to merge them with the rest: a picked
   * prompt sends a title and no content.
   */
  onChange: (change: Partial<EntryTexts>) => void;
  /** As `useCheck` gives it. */
  wrong: FieldsProps['wrong'];
  onSave: () => void;
  /** It is being saved. */
  isLoading: boolean;
  /** Whether the prompts are on show from the start. */
  showSuggestions?: boolean;
}

/** The form of a new entry, with something to write about. */
export function JournalEditor({
  texts,
  onChange,
  wrong,
  onSave,
  isLoading,
  showSuggestions = true,
}: Props) {
  // The empty list stands in while the prompts load and after a failure, so the code below needs
  // no check of its own.
  const { data: prompts = [], error, isPending } = useQuery(suggestionsQuery);
  // In an effect, so that one failure is told once and not again with each letter typed.
  useEffect(() => {
    if (error) showFailure(messageOf(error, 'Failed to load suggestions'));
  }, [error]);
  // The prop counts for the first drawing only; a later change of it neither opens nor closes the
  // panel.
  const [isPanelOpen, setPanelOpen] = useState(showSuggestions);
  // A fraction and no index, so it can be drawn before the prompts are there and fits any number
  // of them: 0.62 with 5 prompts gives 3.1, hence index 3, the fourth. It stays below 1, so the
  // index never runs past the end; an empty list gives undefined.
  const [pick, setPick] = useState(Math.random);
  const prompt = prompts[Math.floor(pick * prompts.length)]?.title;

  const [isListed, setListed] = useState(false);
  const isOnTop = useOnOpenRoute();
  const closeList = () => setListed(false);
  // Hooks have to run on every render, so the condition is in the argument and not around the
  // call.
  useBackLayer(isListed && isOnTop ? closeList : undefined);

  // Has to come after all hooks. The form is unmounted meanwhile, but what was written survives,
  // as the parent holds it.
  if (isListed) {
    return (
      <PromptList
        prompts={prompts}
        onClose={closeList}
        onUse={(chosen) => {
          // Takes the place of a title already typed; the content is not part of the change.
          onChange({ title: titleFrom(chosen) });
          closeList();
        }}
      />
    );
  }
  // While loading, the panel is there without a prompt. After a failure or an empty answer both
  // the panel and the button to reopen it stay away.
  const hasPrompts = prompt !== undefined || isPending;
  return (
    <View style={styles.fill}>
      <Form
        submit={{ label: 'SAVE', disabled: isLoading, onPress: onSave }}
        note={<RoomLeft content={texts.content} />}
        style={styles.form}
      >
        {hasPrompts && isPanelOpen && (
          <PromptPanel
            prompt={prompt}
            onClose={() => setPanelOpen(false)}
            onUse={() => prompt && onChange({ title: titleFrom(prompt) })}
            onNext={() => setPick(Math.random())}
            onAll={() => setListed(true)}
          />
        )}
        {hasPrompts && !isPanelOpen && (
          <Press accessibilityLabel={AGAIN} onPress={() => setPanelOpen(true)} style={styles.again}>
            <Ionicons name="bulb-outline" size={20} color={PALETTE.amber[700]} />
            <BoldText size={13} color={PALETTE.amber[800]}>
              {AGAIN}
            </BoldText>
          </Press>
        )}
        <EntryFields
          startsTyping
          texts={texts}
          onChange={onChange}
          wrong={wrong}
          placeholders={PLACEHOLDERS}
          lines={12}
          disabled={isLoading}
        />
      </Form>
      {isLoading && <BackDropLoader />}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  form: { gap: SPACE.sm, paddingTop: 0 },
  again: { minHeight: TOUCH, flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
});
