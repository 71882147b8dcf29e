/*
 * Serves the media library: categories, lists and single items in the language asked for, likes,
 * and the sound or film itself. Most replies are put together by writer, which ties the texts,
 * pictures and likes to one request. Playing takes two steps: presign checks the item and its
 * language and stores a token for a limited time, then the media-files route turns that token back
 * into the file. Likes and tokens are kept in the world, while the library is a fixed list that
 * the handlers only read.
 */
import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type {
  FeaturedMediaReply,
  MediaCategories,
  MediaCategoryDetail,
  MediaCategorySummary,
  MediaDetail,
  MediaItem,
} from '../../app/content/media/api';
import { type Api, done } from '../api.ts';
import {
  type Category,
  COLLECTIONS,
  categories,
  FEATURED,
  LANGUAGES,
  type Medium,
  media,
  POPULAR,
} from '../media/library.ts';
import { partOf, type RangedFile } from '../media/ranges.ts';
import { drawScene } from '../media/scenes.ts';
import { soundFile } from '../media/sounds.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { filled, flag, number } from '../shape.ts';
import { HOUR } from '../times.ts';
import { part, type World } from '../world.ts';
import { entryOf } from './pathwayWorld.ts';

/** What everybody likes, the last liked first. */
const likes = part(() => new Map<number, number[]>([[1, [296, 357]]]));
/**
 * The empty list is not stored here; a person's list is first set when they like something.
 */
const likesOf = (world: World, { id }: Person) => likes(world).get(id) ?? [];

/** Addresses that play a file for a while. Tests let them expire. */
export const mediaAddresses = part(() => new Map<string, { key: string; until: number }>());

/** Other languages sound a little different, so that one hears which it is. */
const PITCHES: Record<string, number | undefined> = { de: 1.12, es: 1.26, fr: 0.9, hi: 0.8 };

/**
 * Every medium without a sound plays this one film.
 */
export const film = (): RangedFile => {
  const content = readFileSync(join(import.meta.dirname, '..', 'media', 'breathing.webm'));
  return {
    size: content.length,
    type: 'video/webm',
    // Both ends of a range count, but subarray leaves its end out, hence the + 1: a range from 0
    // to 499 gives 500 bytes.
    read: (first, last) => content.subarray(first, last + 1),
  };
};

/**
 * Takes ids from the path as text and ids from the library as numbers. Text that is no number
 * becomes NaN, matches nothing and ends in the 404.
 */
const find = <Item extends { id: number }>(items: Item[], id: number | string): Item => {
  const item = items.find((one) => one.id === Number(id));
  if (!item) throw refuse(404, 'This is not in the library any more.');
  return item;
};
/**
 * Keeps the order of the ids, which is why the last liked comes first in the list of likes. One
 * unknown id fails the whole reply.
 */
const all = <Item extends { id: number }>(items: Item[], ids: number[]) =>
  ids.map((id) => find(items, id));

/** The records as the app gets them, in the language that it asks for. */
function writer(world: World, me: Person, request: Request) {
  const code = request.headers.get('accept-language') ?? 'en';
  // Titles and names are pairs, with German in second place. Only the exact code "de" picks it;
  // every other header gets the first text.
  const language = code === 'de' ? 1 : 0;
  // The name has to fit the pattern that the scenes route reads; a scene without a turn gets "-0".
  const picture = ({ scene, turn = 0 }: Pick<Medium, 'scene' | 'turn'>) =>
    new URL(`/static/scenes/${scene}-${turn}.svg`, request.url).href;

  const medium = (one: Medium): MediaItem => ({
    id: one.id,
    title: one.title[language],
    subtitle: one.subtitle[language],
    image: picture(one),
    duration: one.minutes,
    media_type: one.sound ? 'audio' : 'video',
    is_liked: likesOf(world, me).includes(one.id),
  });
  const category = (one: Category): MediaCategorySummary => ({
    id: one.id,
    name: one.name[language],
    image: picture(one),
  });
  const list = (ids: number[]) => all(media, ids).map(medium);
  const detail = (one: Medium): Omit<MediaDetail, 'id'> => {
    // A detail has neither id nor duration, so both are taken out before the rest is copied.
    const { id: _, duration: __, ...item } = medium(one);
    return {
      ...item,
      bg_image: item.image,
      preferred_language_code: code,
      media_versions: one.languages.map((version) => ({
        language_code: version,
        language_name: LANGUAGES[version],
        path: `media/${one.id}/${version}`,
      })),
    };
  };
  return { medium, category, list, detail };
}

export function mediaLibrary(api: Api): void {
  api.on('GET /media/category', ({ world, me, request }): MediaCategories => {
    const { category } = writer(world, me, request);
    // A category that is somebody's child is shown under its parent and must not appear at the top
    // a second time. Collections are left out there too, as the featured route sends them.
    const children = categories.flatMap((one) => one.children ?? []);
    return {
      data: categories
        .filter(({ id }) => !children.includes(id) && !COLLECTIONS.includes(id))
        .map((one) => ({
          ...category(one),
          subCategories: all(categories, one.children ?? []).map(category),
        })),
      popular: all(categories, POPULAR).map(category),
    };
  });

  api.on('GET /media/category/:id', ({ world, me, request, params }): MediaCategoryDetail => {
    const { category, list } = writer(world, me, request);
    const one = find(categories, params.id);
    return {
      name: category(one).name,
      mediaList: list(one.media),
      childCategoryList: all(categories, one.children ?? []).map((child) => ({
        ...category(child),
        mediaList: list(child.media),
      })),
    };
  });

  api.on('GET /media/featured', ({ world, me, request }): FeaturedMediaReply => {
    const { category, list } = writer(world, me, request);
    return { media: list(FEATURED), data: all(categories, COLLECTIONS).map(category) };
  });

  api.on('GET /media/liked', ({ world, me, request }): { data: MediaItem[] } => ({
    data: writer(world, me, request).list(likesOf(world, me)),
  }));

  api.on('GET /media/time/:minutes', ({ world, me, request, params }): { data: MediaItem[] } => ({
    data: media
      .filter(({ minutes }) => minutes === Number(params.minutes))
      .map(writer(world, me, request).medium),
  }));

  api.on('GET /media/:id', ({ world, me, request, params }) =>
    writer(world, me, request).detail(find(media, params.id)),
  );

  api.on('POST /media/like', { media_id: number, is_liked: flag }, ({ world, me, body }) => {
    // Runs before the change, so an unknown medium gets a 404 and never enters the likes.
    const { id } = find(media, body.media_id);
    // Taking the id out first prevents doubles and moves a repeated like to the front: from 296,
    // 357, liking 357 gives 357, 296, and unliking 296 leaves 357.
    const others = likesOf(world, me).filter((one) => one !== id);
    likes(world).set(me.id, body.is_liked ? [id, ...others] : others);
    return done;
  });

  api.on('GET /media/presign', ({ world, request, query: { key = '' } }) => {
    // A key has the form that detail writes as a path, such as "media/296/de"; the first part is
    // skipped.
    const [, id = '', language] = key.split('/');
    if (!find(media, id).languages.some((one) => one === language)) {
      throw refuse(404, 'This language is not there any more.');
    }
    const token = randomUUID();
    // The token stands for the key and its end, so the address itself shows neither the medium nor
    // the language.
    mediaAddresses(world).set(token, { key, until: Date.now() + 12 * HOUR });
    return { url: new URL(`/media-files/${token}`, request.url).href };
  });

  api.open('GET /media-files/:token', ({ world, request, params }) => {
    const address = mediaAddresses(world).get(params.token);
    // An unknown token and one past its time get the same answer.
    if (!address || address.until < Date.now()) throw refuse(403, 'This address has expired');
    const [, id = '', language = ''] = address.key.split('/');
    const { sound, minutes } = find(media, id);
    // A language without a pitch of its own, such as English, passes undefined on to soundFile.
    // The request goes along because a player may ask for only a part of the file.
    return partOf(sound ? soundFile(sound, minutes, PITCHES[language]) : film(), request);
  });

  api.on('POST /media/pathway/complete', { upa_id: number, uid: filled }, ({ world, me, body }) => {
    const entry = entryOf(world, me, body.upa_id);
    // Compared as text because uid is sent as text, and before anything is changed.
    if (body.uid !== String(me.id)) throw refuse(403, 'This activity is somebody else’s');
    // A second call leaves the entry alone, so the time of the first completion stays.
    if (!entry.completed) Object.assign(entry, { completed: true, at: Date.now() });
    return done;
  });

  api.open('GET /static/scenes/:file', ({ params }) => {
    // "sea-2.svg" gives the name "sea" and the turn 2. A file name of another form leaves the name
    // empty and the turn NaN.
    const [, name = '', turn] = /^(\w+)-(\d+)\.svg$/.exec(params.file) ?? [];
    const scene = drawScene(name, Number(turn));
    if (!scene) throw refuse(404, 'Nobody has drawn this');
    return new Response(scene, { headers: { 'content-type': 'image/svg+xml' } });
  });
}
