/*
 * Shows tools in a grid of three columns and, where asked to, folds it down to the first few. The
 * card picks the cells, adds one that unfolds it, and works out a single caption size for all of
 * them from the width of a column. `ServiceItem` draws a cell and settles what a press does: open
 * the tool's screen or call back to unfold.
 */
import Feather from '@expo/vector-icons/Feather';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { usePageTexts } from '../../core/i18n/useTranslate';
import { open } from '../../core/navigation/navigationRef';
import { Picture } from '../../core/platform/picture';
import { Disc } from '../../ui/Disc';
import { Press } from '../../ui/Press';
import { DefaultText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SHADOW, SPACE } from '../../ui/theme';
import { GUTTER } from '../look';
import { commonTexts } from '../texts';
import { CardHeading } from './CardHeading';
import { captionSize, type QuickToolItem, type QuickToolSection } from './quickTools';

interface Props {
  data: QuickToolSection;
  /** "more" shows the first cells only, until the user asks for all. */
  type?: 'more';
}

/** A titled grid of tools. */
export function KeyServicesHomeCard({ data, type }: Props) {
  const { more } = usePageTexts(commonTexts);
  // Other data fold the card again.
  const [unfolded, setUnfolded] = useState<QuickToolSection>();
  // Sections are compared by identity, not by content. A caller must pass the same object from
  // render to render, or the card folds again under the user.
  const isFolded = type === 'more' && unfolded !== data;
  // Five tools and the added cell make six, which fills two rows of three.
  const cells = isFolded ? [...data.content.slice(0, 5), moreCell(more)] : data.content;
  const { width } = useWindowDimensions();
  // The width that a caption has. It must agree with the paddings in the styles below. With 16 for
  // `GUTTER + SPACE.xs`, a window of 360 gives (360 - 32) / 3 - 4, about 105; a longest word of 16
  // letters then gets size 11.
  const column = (width - 2 * (GUTTER + SPACE.xs)) / 3 - 2 * ASIDE;
  const size = captionSize(cells, column);
  return (
    <View>
      <CardHeading title={data.title} />
      <View style={styles.card}>
        {cells.map((item, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: tools may share a title, and keep their places
          <View key={`${item.title ?? 'service'}${i}`} style={styles.cell}>
            <ServiceItem item={item} size={size} handleAddMore={() => setUnfolded(data)} />
          </View>
        ))}
      </View>
    </View>
  );
}

const moreCell = (title: string): QuickToolItem => ({
  title,
  content: { iconComponent: Feather, icon: 'plus', color: 'red' },
  type: 'more',
});

interface ItemProps {
  item: QuickToolItem;
  /** Of the caption. */
  size: number;
  handleAddMore: () => void;
}

function ServiceItem({ item, size, handleAddMore }: ItemProps) {
  const { title, content = {}, type } = item;
  // A component without an `icon` name draws its own figure, and is shown at 35 instead of 30.
  // Without a colour its disc is transparent and the icon blue.
  const { iconComponent: Icon, icon, color, image } = content;
  // The screen is asked for first. The cell made by `moreCell` has none, so its press gets through
  // to the unfolding.
  const press = () => {
    if (item.screen) open(item);
    else if (type === 'more') handleAddMore();
  };
  return (
    <Press accessibilityLabel={title} onPress={press} style={styles.tool}>
      {Icon ? (
        <Disc size={70} color={color ? PALETTE[color][100] : 'transparent'}>
          <Icon name={icon} size={icon ? 30 : 35} color={PALETTE[color ?? 'blue'][600]} />
        </Disc>
      ) : (
        <Picture source={image} style={styles.picture} />
      )}
      <DefaultText
        size={size}
        maxFontSizeMultiplier={1.3}
        color={COLORS.textColorMid}
        style={styles.caption}
      >
        {title}
      </DefaultText>
    </Press>
  );
}

/** Between a caption and the next column. */
const ASIDE = 2;

/**
 * Three cells of a third fill the row exactly. A column gap would push the third one down, so the
 * space between columns is padding inside the cells.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: SPACE.lg,
    paddingHorizontal: SPACE.xs,
    paddingVertical: SPACE.lg,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
  cell: { width: `${100 / 3}%` },
  tool: { alignItems: 'center', gap: SPACE.sm, paddingHorizontal: ASIDE },
  picture: { width: 70, height: 70, borderRadius: 35, backgroundColor: PALETTE.slate[100] },
  // As wide as its column, so that a long word breaks instead of running into the next one.
  caption: { alignSelf: 'stretch', textAlign: 'center' },
});
