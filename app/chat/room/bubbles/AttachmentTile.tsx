/*
 * Shows a message's attachment as a tile and opens it on a tap. A picture with an address becomes
 * an image tile and opens in the app's viewer; anything else becomes a file tile and goes out as a
 * link. The same test, `isShown`, decides the tile, the spoken name and the way of opening, so the
 * three cannot disagree. The plain tiles take an optional `onPress` and are disabled without it.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { fileName } from '../../../core/links/fileName';
import { navigate } from '../../../core/navigation/navigationRef';
import { BoldText, Small } from '../../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE } from '../../../ui/theme';
import { type Attachment, isPicture } from '../../messageRules';
import { openLink } from '../../openLink';
import { Opener } from './Opener';
import { TILE } from './sizes';

/**
 * A given name wins; otherwise the last part of the address is used, so ".../a/plan.pdf" hands on
 * "plan.pdf". With no slash, `lastIndexOf` gives -1 and the slice keeps the whole text.
 */
const fileNameOf = ({ url = '', name }: Attachment) =>
  name ?? fileName(url.slice(url.lastIndexOf('/') + 1));
const isShown = (attachment: Attachment) => isPicture(attachment) && Boolean(attachment.url);

/** What screen readers call it. */
export const nameOf = (attachment: Attachment) =>
  isShown(attachment) ? 'picture' : fileNameOf(attachment) || 'file';

export function openAttachment(attachment: Attachment): void {
  const { url } = attachment;
  // The viewer gets the same address for showing and for downloading.
  const picture = { name: fileNameOf(attachment), download: url, preview: url };
  if (isShown(attachment)) navigate('ViewImage', { attachment: picture });
  else void openLink(url);
}

interface Props {
  attachment: Attachment;
  /** A window over the app has to close, or it would cover the picture. */
  onOpen?: () => void;
}

/** The picture or file of a message; a tap opens it. */
export const AttachmentTile = memo(({ attachment, onOpen }: Props) => {
  const { url } = attachment;
  // `isShown` already covers a missing address; testing `url` as well tells the type checker that
  // it is a string below.
  if (!url || !isShown(attachment)) {
    return <FileTile name={fileNameOf(attachment)} onPress={() => openAttachment(attachment)} />;
  }
  return (
    <PictureTile
      uri={url}
      onPress={() => {
        // The window closes before the viewer is opened. File tiles do not call `onOpen`, so a
        // window stays up behind an opened link.
        onOpen?.();
        openAttachment(attachment);
      }}
    />
  );
});

/** Without `onPress` it cannot be opened yet. */
export const PictureTile = ({ uri, onPress }: { uri: string; onPress?: () => void }) => (
  <Opener
    accessibilityLabel="Open picture"
    disabled={!onPress}
    onPress={onPress}
    style={[styles.tile, styles.waiting]}
  >
    <Image source={{ uri }} resizeMode="cover" style={styles.picture} />
  </Opener>
);

/** "PDF", as people call the kinds of files. */
const endingOf = (name: string) => /\.(\w{1,5})$/.exec(name)?.[1]?.toUpperCase() ?? 'FILE';

/**
 * An empty name still gives a usable tile: it is announced as "Open file", shows "FILE" and has no
 * line below. "plan.pdf" shows "PDF".
 */
export const FileTile = ({ name, onPress }: { name: string; onPress?: () => void }) => (
  <Opener accessibilityLabel={`Open ${name || 'file'}`} disabled={!onPress} onPress={onPress}>
    <View style={[styles.tile, styles.waiting, styles.file]}>
      <Ionicons name="document-text-outline" size={56} color={COLORS.blueDark} />
      <BoldText size={12} color={COLORS.blueDark}>
        {endingOf(name)}
      </BoldText>
    </View>
    {name ? <TileName name={name} /> : null}
  </Opener>
);

export const TileName = ({ name }: { name: string }) => (
  <Small poppins size={11} color={PALETTE.gray[600]} style={styles.name}>
    {name}
  </Small>
);

const styles = StyleSheet.create({
  tile: {
    width: TILE,
    height: TILE,
    marginVertical: SPACE.xs,
    borderRadius: RADIUS.md,
    overflow: 'hidden',
  },
  waiting: { backgroundColor: PALETTE.slate[200] },
  picture: { width: '100%', height: '100%' },
  file: { alignItems: 'center', justifyContent: 'center', gap: SPACE.sm },
  name: { width: TILE },
});
