/*
 * Draws one message of a support chat: a centred note for system messages, otherwise a bubble on
 * the user's or the agent's side. The text is parsed into nodes, one for each line, which
 * `AIMessageRenderer` draws. An own message also shows how its sending stands, and its retry and
 * delete go back to the `SupportChat` that holds it.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { openAddress } from '../../core/links/openAddress';
import type { SupportAgent } from '../../core/store';
import { showFailure } from '../../ui/snackbar';
import { BoldText, ItalicText } from '../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../ui/theme';
import { Avatar } from '../Avatar';
import { FileTile, PictureTile, TileName } from '../room/bubbles/AttachmentTile';
import { Bubble, Time } from '../room/bubbles/Bubble';
import { NotSent } from '../room/bubbles/NotSent';
import { confirmDelete } from '../room/reactions/askToDelete';
import { AIMessageRenderer } from './AIMessageRenderer';
import type { SupportMessage } from './conversation';
import { parseBitrixMessage } from './markup';
import type { SupportChat } from './SupportChat';

interface Props {
  message: SupportMessage;
  chat: SupportChat;
  isOwn: boolean;
  /** Whether somebody else wrote the message before. */
  isFirst: boolean;
  /**
   * Without it the time is labelled "Support", no name is drawn and the avatar gets no picture
   * address.
   */
  author?: SupportAgent;
}

/**
 * `memo` compares the props by identity, so a message must be replaced by a new object, not
 * altered, for a change such as sending to failed to appear.
 */
export const SupportBubble = memo(({ message, chat, isOwn, isFirst, author }: Props) => {
  const { text, file, unsent } = message;
  // Depends on the text alone, so a change in the sending state does not parse it again.
  const { nodes, isSystem } = useMemo(() => parseBitrixMessage(text), [text]);
  const lines = (style: object) =>
    nodes.map((node, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the lines of a text never move
      <AIMessageRenderer key={index} node={node} style={style} />
    ));
  // Must stay below the hook above, since React needs the same hooks on each draw. A system note
  // gets no avatar, time or retry.
  if (isSystem) return <View style={styles.system}>{lines(styles.systemText)}</View>;

  // The notice for an empty or lost message stands only in the branch without a file, so a file
  // sent with no words does not get it.
  const content = (
    <Bubble side={isOwn ? 'sender' : 'receiver'}>
      {file ? (
        <>
          <SentFile file={file} />
          {/* A few words may come with it. */}
          {lines(styles.text)}
        </>
      ) : (
        <>
          {isFirst && !isOwn && author?.name ? (
            <BoldText size={12} color={COLORS.blueDark} numberOfLines={1}>
              {author.name}
            </BoldText>
          ) : null}
          {nodes.length > 0 ? lines(styles.text) : <Unreadable isFile={message.isFileLost} />}
          <View style={isOwn ? styles.ownTime : styles.time}>
            <Time of={message.date} who={isOwn ? 'You' : author?.name || 'Support'} />
          </View>
        </>
      )}
    </Bubble>
  );

  if (!isOwn) {
    // The slot keeps its width when it has no avatar, so that later messages of a run line up
    // under the first.
    return (
      <View style={[styles.row, isFirst && styles.first]}>
        <View style={styles.slot}>
          {isFirst ? <Avatar of="support" uri={author?.image} size={PICTURE} /> : null}
        </View>
        <View style={styles.column}>{content}</View>
      </View>
    );
  }
  // `unsent` is gone once the portal has confirmed the message, and with it both the icon and the
  // retry. `tryAgain` looks for this very object among the chat's messages, so it must get
  // `message` itself and not a copy; `discard` goes by the id.
  return (
    <View style={[styles.own, isFirst && styles.first]}>
      <View style={styles.line}>
        {unsent?.state === 'sending' ? (
          <Ionicons name="send" size={12} color={PALETTE.gray[600]} accessibilityLabel="Sending" />
        ) : null}
        {content}
      </View>
      {unsent?.state === 'failed' ? (
        <NotSent
          onTryAgain={() => chat.tryAgain(message)}
          onDelete={() => confirmDelete(() => chat.discard(message))}
        />
      ) : null}
    </View>
  );
});

const Unreadable = ({ isFile }: { isFile?: boolean }) => (
  <ItalicText size={13} color={PALETTE.gray[600]}>
    {isFile ? 'This file cannot be shown' : 'This message is empty'}
  </ItalicText>
);

/** Opens once it is sent. */
function SentFile({ file }: { file: NonNullable<SupportMessage['file']> }) {
  const navigation = useNavigation();
  const { name, preview } = file;
  // A file just picked has only a name, a type and a local preview. Without a `download` address
  // `sent` is undefined, and so is the press handler of either tile.
  const sent = 'download' in file ? file : undefined;
  // A type such as "image/jpeg" opens in the app's own viewer, while "application/pdf" goes to
  // `openAddress`, where a falsy result brings up the failure notice.
  if (file.type.startsWith('image')) {
    const open = sent && (() => navigation.navigate('ViewImage', { attachment: sent }));
    return (
      <View>
        <PictureTile uri={preview} onPress={open} />
        <TileName name={name} />
      </View>
    );
  }
  const open = async (address: string) => {
    if (!(await openAddress(address))) showFailure('Invalid file');
  };
  return <FileTile name={name} onPress={sent && (() => void open(sent.download))} />;
}

/**
 * Sizes both the avatar and its slot, which must agree. It has to stand above `styles`, which
 * reads it while the module loads.
 */
const PICTURE = 35;

const styles = StyleSheet.create({
  system: { marginTop: SPACE.md, paddingHorizontal: SPACE.xl, alignItems: 'center' },
  systemText: { fontSize: 12, textAlign: 'center', color: PALETTE.gray[600] },
  text: { color: COLORS.textColorDark },
  row: { marginTop: 3, flexDirection: 'row', paddingHorizontal: SPACE.md },
  first: { marginTop: SPACE.md },
  slot: { width: PICTURE, marginRight: SPACE.sm },
  column: { flex: 1, alignItems: 'flex-start' },
  own: { marginTop: 3, alignItems: 'flex-end', paddingHorizontal: SPACE.md },
  line: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: SPACE.sm,
  },
  time: { alignItems: 'flex-start' },
  ownTime: { alignItems: 'flex-end' },
});
