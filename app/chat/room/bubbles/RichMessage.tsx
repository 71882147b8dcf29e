/*
 * Turns the content string of a system message into nodes and draws them in two groups: texts,
 * links and buttons share one panel, and appointment cards follow below it, whatever their place
 * in the content was. A press on a link or button goes through `follow`, which opens either an
 * address or a screen of the app. Every failure on that way ends in the same short notice.
 */
import { StackActions } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, type TextStyle, View } from 'react-native';
import { openAddress } from '../../../core/links/openAddress';
import type { RichNode } from '../../../core/links/richText';
import { fromOutside, navigationRef } from '../../../core/navigation/navigationRef';
import { Press } from '../../../ui/Press';
import { showFailure } from '../../../ui/snackbar';
import { DefaultText } from '../../../ui/text';
import { COLORS, RADIUS, SPACE, TOUCH } from '../../../ui/theme';
import { safeRichParse } from '../../messageRules';
import { AppointmentSystemMessageCard } from '../appointment/AppointmentSystemMessageCard';
import { withScheme } from './LinkifiedText';

/** A message of the system: texts, links and buttons, and below them its cards. */
export const RichMessage = memo(({ content }: { content: string }) => {
  const nodes = safeRichParse(content);
  // Without any words the panel is left out, so a message made of cards alone shows no empty box.
  const words = nodes.filter(({ type }) => type !== 'card');
  // A node of type `card` that is no appointment, or has no params, falls out of both lists and is
  // not drawn.
  const appointments = nodes.filter(({ cardType, params }) => cardType === 'appointment' && params);
  return (
    <View style={styles.message}>
      {words.length > 0 ? (
        <View style={styles.words}>
          {words.map((node, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the nodes of a message never move
            <RichNodeView key={index} content={node} />
          ))}
        </View>
      ) : null}
      {appointments.map(({ params }, index) => (
        <AppointmentSystemMessageCard
          // biome-ignore lint/suspicious/noArrayIndexKey: the nodes of a message never move
          key={index}
          appointment_id={params?.appointment_id}
        />
      ))}
    </View>
  );
});

/**
 * A plain node carries its text itself, while a button or link carries its text in `child`. For a
 * button, `content.style` goes on the box and the child's style on the words.
 */
function RichNodeView({ content }: { content: RichNode }) {
  if (content.type !== 'button' && content.type !== 'link') {
    return <Words node={content} style={styles.centred} />;
  }
  const isButton = content.type === 'button';
  // `follow` is async, so its own throw arrives here as a rejection too, and one catch covers a
  // refused screen and an address that fails to open.
  const open = () => follow(content).catch(() => showFailure('Invalid Link'));
  return (
    <Press
      accessibilityRole={isButton ? 'button' : 'link'}
      onPress={() => void open()}
      style={[styles.target, isButton && [styles.button, content.style]]}
    >
      <Words
        node={content.child}
        style={{ color: isButton ? 'white' : COLORS.blueDark }}
        ownStyle={content.child?.style}
      />
    </Press>
  );
}

/**
 * `ownStyle` comes last and so wins over the default colour; a missing child gives an empty text
 * instead of a crash.
 */
const Words = ({
  node,
  style,
  ownStyle,
}: {
  node: RichNode | undefined;
  style: TextStyle;
  ownStyle?: object;
}) => (
  <DefaultText size={13} style={[style, ownStyle]}>
    {node?.text ?? ''}
  </DefaultText>
);

/**
 * An address takes precedence: the screen name counts only when `url` is missing or empty. The
 * screen is pushed, so going back returns to the chat.
 */
async function follow({ type, url, screenName, screenParams }: RichNode): Promise<void> {
  if (!url) {
    // Name and params come from message content, so they pass through `fromOutside` first, and
    // only the target it returns is dispatched.
    const target = fromOutside(screenName, screenParams);
    if (!target) throw new Error('Invalid Link');
    navigationRef.dispatch(StackActions.push(target.name, target.params));
  } else {
    // Only a link goes through `withScheme`; the address of a button is handed on as it stands.
    await openAddress(type === 'link' ? withScheme(url) : url);
  }
}

const styles = StyleSheet.create({
  message: {
    alignSelf: 'stretch',
    alignItems: 'center',
    gap: SPACE.sm,
    paddingHorizontal: SPACE.md,
  },
  words: {
    maxWidth: '90%',
    alignItems: 'center',
    paddingHorizontal: SPACE.lg,
    paddingVertical: SPACE.sm,
    borderRadius: RADIUS.lg,
    backgroundColor: 'rgba(255, 255, 255, 0.85)',
  },
  centred: { textAlign: 'center', color: COLORS.textColorMid },
  target: { minHeight: TOUCH, justifyContent: 'center' },
  button: {
    marginVertical: SPACE.xs,
    paddingHorizontal: SPACE.lg,
    borderRadius: RADIUS.md,
    backgroundColor: COLORS.blueDark,
  },
});
