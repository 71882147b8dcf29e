/*
 * Turns the raw message of a reply into what shows: a warning, a line of progress, or formatted
 * text with buttons. `contentOf` splits the message into event, text, resources and error, and the
 * first case that fits decides. A button fills its screen's parameters with the current user and
 * assistant before it navigates.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { memo, useContext, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { openFromOutside } from '../../core/navigation/navigationRef';
import { store } from '../../core/store';
import { Press } from '../../ui/Press';
import { showFailure } from '../../ui/snackbar';
import { DefaultText, ItalicText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE, TOUCH } from '../../ui/theme';
import { AssistantChatContext } from './AssistantChatContext';
import { Markdown } from './Markdown';
import { type AssistantResource, contentOf, FAILED_TEXT, populateScreenParams } from './records';
import { SparklesIcon } from './SparklesIcon';

interface Props {
  message: string;
  /** More of it is to come. */
  loading?: boolean;
}

/** What an assistant says, or is doing. */
export const AssistantReplyContent = memo(({ message, loading }: Props) => {
  // The dots' end changes only `loading`, which needs no new parse; while an answer grows, each
  // new message is parsed as a whole.
  const { event, message: text, resources, error } = useMemo(() => contentOf(message), [message]);
  // An error shows only once the row has stopped loading. Until then the event alone decides, so a
  // row still being written does not turn red.
  if (error && !loading) {
    return (
      <View style={styles.line}>
        <Ionicons name="warning-outline" size={18} color={PALETTE.red[600]} />
        <DefaultText size={13} color={PALETTE.red[600]} style={styles.shrink}>
          {FAILED_TEXT}
        </DefaultText>
      </View>
    );
  }
  if (event === 'shimmer') {
    return (
      <View style={styles.line}>
        <SparklesIcon />
        <ItalicText size={13} color={COLORS.blueDark} style={styles.shrink}>
          {text}
        </ItalicText>
      </View>
    );
  }
  // Events other than these two draw nothing here; the bubble around them still has its foot.
  if (event !== 'reply') return null;
  // Buttons wait until the answer has ended, and the line above them is drawn only if there is at
  // least one.
  return (
    <>
      <Markdown text={text} />
      {resources.length > 0 && !loading ? (
        <View style={styles.resources}>
          {resources.map((resource, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two may be alike, and they never move
            <ResourceButton key={index} resource={resource} />
          ))}
        </View>
      ) : null}
    </>
  );
});

function ResourceButton({ resource }: { resource: AssistantResource }) {
  const { selectedService } = useContext(AssistantChatContext);
  const { label, screen_name, screen_params } = resource;
  // The user is read from the store at the press, not while drawing, so the button need not follow
  // the store. A destination that `openFromOutside` turns down ends in a message instead of
  // silence.
  const handleToolPress = () => {
    const known = { user_id: store.getState().user?.id, service_id: selectedService?.id };
    const params = populateScreenParams(screen_params, known);
    if (!openFromOutside(screen_name, params)) showFailure('Invalid Link');
  };
  return (
    <Press onPress={handleToolPress} style={styles.resource}>
      <DefaultText size={13} color="white" style={styles.label}>
        {label}
      </DefaultText>
    </Press>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm, paddingVertical: SPACE.xs },
  shrink: { flexShrink: 1 },
  resources: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: SPACE.sm,
    marginTop: SPACE.xs,
    paddingVertical: SPACE.sm,
    borderTopWidth: 1,
    borderTopColor: PALETTE.gray[200],
  },
  resource: {
    minHeight: TOUCH,
    justifyContent: 'center',
    paddingHorizontal: SPACE.md,
    paddingVertical: SPACE.xs,
    borderRadius: RADIUS.md,
    backgroundColor: COLORS.blueDark,
  },
  label: { textAlign: 'center' },
});
