/*
 * Plays the support portal for the chat: it pages through messages, takes new ones and has the
 * team answer, and receives and hands out files. Requests to the portal carry the visitor's hash
 * or a proof made from it, and supportChat turns a chat's number and hash into the chat or
 * refuses. A file takes several calls in order: the folder is asked for, the upload gives a token,
 * the first commit turns the token into a number, and the second turns the number into a file and
 * a message. What is said goes through sayInSupport, which also reaches the open apps.
 */
import type { fetchSupport } from '../../app/chat/api';
import type { PortalPage } from '../../app/chat/support/records';
import type { AnswerTo, Api } from '../api.ts';
import { refuse } from '../refusal.ts';
import { filled, number, optional } from '../shape.ts';
import { part, type World } from '../world.ts';
import {
  AGENTS,
  addFile,
  channelsOf,
  contentOf,
  fileProof,
  type SupportChat,
  sayInSupport,
  supportChat,
} from './supportWorld.ts';
import { formOf } from './uploads.ts';

/**
 * The most messages that one request gets, in either direction.
 */
const PAGE = 20;
const REST = '/sites/portal/rest';
const AJAX = '/bitrix/services/main/ajax.php';

/** Files on their way into a chat, first by the upload's token, then by the number of the disk. */
const uploads = part(() => new Map<string, { file: File; name: string; hash: string }>());

const ANSWERS = [
  'Thank you for writing. I am looking into it.',
  'I have found it, and it will be in order [b]within the hour[/b].',
  'Is there anything else that I can do for you?',
];

/** Somebody of the team answers after a moment. */
function answerSoon(world: World, chat: SupportChat): void {
  if (chat.isQuiet) return;
  const { selectedUser } = chat.channel;
  // The remainder starts the list again: with three answers, the counts 0, 1, 2, 3 pick the first,
  // second, third and first. The count rises at once and not when the answer is sent, so two quick
  // messages get different answers.
  const text = ANSWERS[chat.answered % ANSWERS.length] ?? '';
  chat.answered += 1;
  // Without unref, a waiting answer would keep the process alive for up to 1.5 seconds after
  // everything else has ended.
  setTimeout(() => sayInSupport(world, chat, { author: Number(selectedUser), text }), 1500).unref();
}

export function support(api: Api): void {
  api.on(
    'GET /chat/support-channel',
    ({ me }): AnswerTo<typeof fetchSupport> => ({ chats: channelsOf(me), users: AGENTS }),
  );

  const ofChat = { livechat_auth_id: filled, chat_id: number };

  api.open(
    `POST ${REST}/im.dialog.messages.get`,
    { ...ofChat, last_id: optional(number), first_id: optional(number) },
    ({ world, body }): { result: PortalPage } => {
      const { messages, files } = supportChat(world, body.chat_id, body.livechat_auth_id);
      const { last_id, first_id } = body;
      // Messages lie oldest first, so the page next to the given id is the end of the older ones
      // or the beginning of the newer ones. With ids 1 to 50, a last_id of 41 gives 21 to 40, and
      // a first_id of 10 gives 11 to 30. If both are sent, first_id decides.
      const wanted =
        first_id === undefined
          ? messages.filter(({ id }) => Number(id) < (last_id ?? 0)).slice(-PAGE)
          : messages.filter(({ id }) => Number(id) > first_id).slice(0, PAGE);
      // Only the files that this page's messages name go along, not all of the chat's.
      const named = new Set(wanted.flatMap(({ params }) => params?.FILE_ID ?? []));
      // The page leaves newest first. Reversing works in place, but on the new array that filter
      // and slice made, so the chat keeps its own order.
      return {
        result: {
          messages: wanted.reverse(),
          files: files.filter(({ id }) => named.has(id)),
          users: AGENTS,
        },
      };
    },
  );

  api.open(`POST ${REST}/im.message.add`, { ...ofChat, message: filled }, ({ world, body }) => {
    const chat = supportChat(world, body.chat_id, body.livechat_auth_id);
    const said = { author: chat.channel.livechat_user_id, text: body.message };
    const { id } = sayInSupport(world, chat, said);
    answerSoon(world, chat);
    return { result: id };
  });

  api.open(`POST ${REST}/im.disk.folder.get`, ofChat, ({ world, body }) => {
    // Called for its refusal alone: a wrong hash ends the request with 403 before the folder is
    // told.
    supportChat(world, body.chat_id, body.livechat_auth_id);
    return { result: { ID: folderOf(body.chat_id) } };
  });

  api.open('POST /sites/webapi/upload-proxy', async ({ world, request }) => {
    const form = await formOf(request);
    const file = form.get('file');
    const hash = form.get('hash');
    const url = new URL(String(form.get('url')));
    const name = url.searchParams.get('filename');
    // "chat9001" gives 9001. Anything else gives NaN, which equals no chat's number, so
    // supportChat refuses it below.
    const chatId = Number(/^chat(\d+)$/.exec(String(form.get('dialogId')))?.[1]);
    const isUpload = url.searchParams.get('action') === 'imopenlines.widget.disk.upload';
    if (!(file instanceof File) || typeof hash !== 'string' || !isUpload) {
      throw refuse(400, 'A file, its visitor and its address are expected');
    }
    if (name !== file.name) throw refuse(400, `"${name}" is not the name of "${file.name}"`);
    supportChat(world, chatId, hash);
    const token = `upload-${world.nextId()}`;
    // The hash is kept with the file so that the commit can check that the same visitor goes on
    // with it.
    uploads(world).set(token, { file, name, hash });
    return { status: 'success', data: { token } };
  });

  api.open(`POST /sites/portal${AJAX}`, ({ world, query, request }) => {
    const upload = uploads(world).get(query.contentId ?? '');
    const chatId = Number(request.headers.get('livechat-dialog-id')?.replace('chat', ''));
    // The commit has to repeat what the upload said, its name and its visitor, and has to name the
    // folder that belongs to the chat in the header.
    const isRight =
      query.action === 'imopenlines.widget.disk.commit' &&
      query.generateUniqueName === 'true' &&
      query.folderId === String(folderOf(chatId)) &&
      upload?.name === query.filename &&
      upload?.hash === request.headers.get('livechat-auth-id');
    if (!isRight || !upload) throw refuse(400, 'There is no such upload');
    const id = world.nextId();
    // From here on the upload is also found by a number, which is what the next call sends as
    // upload_id.
    uploads(world).set(String(id), upload);
    return { status: 'success', data: { file: { id } } };
  });

  api.open(`POST ${REST}/im.disk.file.commit`, { ...ofChat, upload_id: number }, (call) => {
    const { world, body } = call;
    const chat = supportChat(world, body.chat_id, body.livechat_auth_id);
    const upload = uploads(world).get(String(body.upload_id));
    if (!upload) throw refuse(400, 'There is no such file');
    // The file gets an id of its own, different from upload_id, and has to exist before the
    // message that refers to it.
    const file = addFile(world, chat, upload.file, upload.name);
    const said = { author: chat.channel.livechat_user_id, text: '', file };
    const message = sayInSupport(world, chat, said);
    answerSoon(world, chat);
    const { upload_id } = body;
    return {
      result: {
        FILES: { [`upload${upload_id}`]: file },
        DISK_ID: [upload_id],
        MESSAGE_ID: message.id,
      },
    };
  });

  api.open('GET /sites/portal/disk/:id/:name', ({ world, params, query, request }) => {
    // The address names the visitor but not the chat, so all chats of that visitor are gathered.
    // Each is opened with its own hash, which is why supportChat does not refuse here.
    const chats = world.people
      .flatMap(channelsOf)
      .filter(({ livechat_user_id }) => String(livechat_user_id) === query.livechat_user_id)
      .map(({ livechat_id, hash }) => supportChat(world, livechat_id, hash));
    const chat = chats.find(({ files }) => files.some(({ id }) => String(id) === params.id));
    const content = contentOf(world, Number(params.id));
    if (!chat || !content || query.livechat_auth_id !== fileProof(chat, params.id)) {
      throw refuse(403, 'This file belongs to somebody else');
    }
    // A text is the path of a picture on this server, resolved against the request's own address.
    // An uploaded file is sent as it is, with its own type.
    if (typeof content === 'string') return Response.redirect(new URL(content, request.url));
    return new Response(content, { headers: { 'content-type': content.type } });
  });
}

/**
 * Chat 9001 has folder 59001. It may stand below its users because they call it only when a
 * request comes, after the module has loaded.
 */
const folderOf = (chatId: number) => chatId + 50_000;
