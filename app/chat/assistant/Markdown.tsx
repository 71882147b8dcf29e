import { type ReactNode, useMemo } from 'react';
import { type ImageStyle, Text, type TextStyle } from 'react-native';
import { type MarkedStyles, Renderer, useMarkdown } from 'react-native-marked';
import { api, contentDomain } from '../../core/config/servers';
import { isOn } from '../../core/platform/web/webBridge';
import { COLORS, PALETTE, RADIUS, SPACE } from '../../ui/theme';
import { openLink } from '../openLink';

/** A formatted text. */
export function Markdown({ text }: { text: string }) {
  // It numbers what it draws. From one on each time, what is there already stays while the text grows.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new one for each text
  const renderer = useMemo(() => new AnswerRenderer(), [text]);
  return useMarkdown(text, { renderer, styles });
}

/**
 * A picture loads unasked, and its address can carry away what was said: an assistant also repeats what
 * others have written into a text that it was given. So only our own servers' show, and others are links.
 */
const PICTURES = [api, `https://*.${contentDomain}`];

class AnswerRenderer extends Renderer {
  override image(uri: string, alt?: string, style?: ImageStyle, title?: string): ReactNode {
    if (isOn(PICTURES, uri)) return super.image(uri, alt, style, title);
    return this.link(alt || title || uri, uri, styles.link);
  }

  override linkImage(href: string, uri: string, alt?: string, ...look: [ImageStyle?, string?]) {
    if (isOn(PICTURES, uri)) return super.linkImage(href, uri, alt, ...look);
    return this.link(alt || href, href, styles.link);
  }

  override link(children: string | ReactNode[], href: string, style?: TextStyle): ReactNode {
    return (
      <Text
        key={this.getKey()}
        accessibilityRole="link"
        onPress={() => void openLink(href)}
        // Holding it must not open the page.
        onLongPress={() => {}}
        style={style}
      >
        {children}
      </Text>
    );
  }
}

const text = { fontFamily: 'Poppins-Regular', fontSize: 14, lineHeight: 21, color: 'black' };
const bold = { ...text, fontFamily: 'Poppins-Bold', fontWeight: 'normal' } as const;
const heading = { ...bold, marginVertical: SPACE.xs, paddingBottom: 0, borderBottomWidth: 0 };
const large = { ...heading, fontSize: 16, lineHeight: 24 };

const styles: MarkedStyles = {
  text,
  li: text,
  strong: bold,
  em: { ...text, fontFamily: 'Poppins-Italic', fontStyle: 'normal' },
  strikethrough: text,
  link: { ...text, fontStyle: 'normal', color: COLORS.blueDark, textDecorationLine: 'underline' },
  paragraph: { paddingVertical: SPACE.xs },
  h1: large,
  h2: large,
  h3: heading,
  h4: heading,
  h5: heading,
  h6: heading,
  codespan: { ...text, fontStyle: 'normal', backgroundColor: PALETTE.slate[100] },
  code: { padding: SPACE.sm, borderRadius: RADIUS.sm, backgroundColor: PALETTE.slate[100] },
  codeText: text,
};
