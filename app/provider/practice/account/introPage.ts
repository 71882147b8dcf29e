/*
 * Builds the HTML of the welcome page as one string, with the video in an iframe. The address
 * passes through `attribute`, since a bare quote in it would end `src` early.
 */
import { introVideo } from '../../../core/config/servers';
import { COLORS } from '../../../ui/theme';
import { attribute } from '../htmlAttribute';

/**
 * Browser features granted to the player, joined by semicolons as the iframe's `allow` attribute
 * expects.
 */
const ALLOWED = [
  'accelerometer',
  'autoplay',
  'clipboard-write',
  'encrypted-media',
  'fullscreen',
  'gyroscope',
  'picture-in-picture',
  'web-share',
].join('; ');

/** The welcome page round a video; without one, round the video that is built in. */
export const getHTML = (video = ''): string => `<!doctype html>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Welcome</title>
<style>
body { margin: 0 }
h1 { color: ${COLORS.blueDark}; font: bold 24px sans-serif; text-align: center }
iframe { display: block; width: 100vw; height: 57vw; border: 0 }
</style>
<h1>Welcome to Zevanor</h1>
<iframe title="Video player" src="${attribute(video || introVideo)}" allow="${ALLOWED}" allowfullscreen></iframe>`;
