import { COLORS, PALETTE } from '../../ui/theme';

/** The page in which an article is shown, as wide as the phone. */
export const preparePage = (title: string, content: string): string => `<!DOCTYPE html>
<html lang="en">
<head>
<meta charset="UTF-8">
<meta http-equiv="X-UA-Compatible" content="IE=edge">
<meta name="viewport" content="width=device-width, initial-scale=1.0">
<title>${title}</title>
</head>
<body>
${content}
<style>
body { margin: 16px; font: 17px/1.6 -apple-system, Roboto, sans-serif; color: ${COLORS.textColorMid}; overflow-wrap: break-word; }
h1, h2, h3, h4 { line-height: 1.3; }
img, video, iframe, figure, table { max-width: 100%; }
img, video { height: auto; }
figure { margin: 16px 0; }
figcaption { font-size: 14px; color: ${PALETTE.gray[500]}; }
a { color: ${COLORS.blueDark}; }
</style>
</body>
</html>`;
