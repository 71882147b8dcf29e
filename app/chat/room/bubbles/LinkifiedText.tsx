import { memo } from 'react';
import { Text } from 'react-native';
import { openAddress } from '../../../core/links/openAddress';
import { DefaultText } from '../../../ui/text';
import { COLORS } from '../../../ui/theme';
import { URLregex } from '../../messageRules';

export const withScheme = (address: string) =>
  /^https?:\/\//i.test(address) ? address : `https://${address}`;

/** A text in plain pieces and web addresses, in their order. */
export function splitLinks(text: string): { text: string; isLink: boolean }[] {
  const pieces: { text: string; isLink: boolean }[] = [];
  let end = 0;
  for (const match of text.matchAll(URLregex)) {
    pieces.push({ text: text.slice(end, match.index), isLink: false });
    pieces.push({ text: match[0], isLink: true });
    end = match.index + match[0].length;
  }
  pieces.push({ text: text.slice(end), isLink: false });
  return pieces.filter((piece) => piece.text !== '');
}

/** A message's text; a tap on a web address in it opens the page. */
export const LinkifiedText = memo(({ text }: { text: string }) => {
  if (!text) return null;
  return (
    <DefaultText selectable size={14} color={COLORS.textColorDark}>
      {splitLinks(text).map((piece, index) =>
        piece.isLink ? (
          <Text
            // biome-ignore lint/suspicious/noArrayIndexKey: the pieces of a text never move
            key={index}
            accessibilityRole="link"
            onPress={() => void openAddress(withScheme(piece.text))}
            // Holding it must not open the page.
            onLongPress={() => {}}
            style={{ color: COLORS.blueDark, textDecorationLine: 'underline' }}
          >
            {piece.text}
          </Text>
        ) : (
          piece.text
        ),
      )}
    </DefaultText>
  );
});
