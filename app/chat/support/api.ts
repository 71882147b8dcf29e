/*
 * Talks to the support portal over HTTP: settings, registration, message pages, sending and files.
 * Single methods run through executeMethod, mostly by way of resultOf, which insists on a result;
 * batches and disk requests go beside them and deal with their own responses. A new visitor needs
 * the configId first, then a registration, whose hash serves as livechat_auth_id from then on,
 * then the dialog; initiate does these in one batch. Files are uploaded first, directly or through
 * the relay, and then committed. The client keeps no visitor, only the address that setUrl may
 * replace.
 */
import { supportPortal, uploadRelay } from '../../core/config/servers';
import type { PickedFile } from '../../core/files/filePickers';
import { safeParse } from '../../core/flow/json';
import { readJson } from '../../core/http/call';
import { requestOpenly } from '../../core/http/client';
import { ServerError, unreachable } from '../../core/http/errors';
import { listOf } from '../../core/kinds';
import type { PortalFile, PortalPage } from './records';

interface WidgetConfig {
  configId: number;
  configName: string;
  operators: object[];
}
interface Dialog {
  chatId: number;
  dialogId: string;
  diskFolderId: number;
}

/** Above the id of every message. */
const NEWEST = 1000000000;

/** A refusal of the portal, with its whole answer. */
class PortalError extends ServerError {
  /**
   * The parsed answer, or the raw text where parsing gave nothing.
   */
  details: unknown;
  constructor(message: string, status: number, details: unknown) {
    super(message, status);
    this.details = details;
  }
}

/**
 * The support team's portal, which all of the app shares. A visitor is known there by an authorisation
 * hash, "guest" before the first visit; who calls hands it over each time.
 */
export class OpenLinesClient {
  private url = '';

  /** Puts another portal in the place of the usual one. */
  setUrl(url: string): void {
    this.url = url;
  }
  /**
   * Worked out at each use, so setUrl takes effect from the next request on, for REST, batch and
   * disk addresses alike.
   */
  get base(): string {
    return this.url || supportPortal;
  }

  /** The one way to call a method of the portal. Gives the whole answer. */
  async executeMethod<Result>(method: string, params: object): Promise<{ result?: Result } | null> {
    const init = {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', 'cache-control': 'no-cache' },
      body: JSON.stringify(params),
    };
    // True for names such as im.dialog.messages.get, false for im.message.add, which changes
    // something on the portal. The name alone decides, so a new method that only reads must end in
    // ".get" to count as a question.
    const isQuestion = method.endsWith('.get');
    const response = await requestOpenly(`${this.base}/rest/${method}`, init, isQuestion);
    // A body that cannot be read counts as no text, so a refusal still ends in a PortalError with
    // its status and not in a read error.
    const text = await response.text().catch(() => '');
    const answer = safeParse(text);
    if (response.ok) return answer as { result?: Result } | null;
    // The most telling words win: an answer with error "X" and error_description "Y" gives the
    // message "Y". Without any of the three fields the raw text serves, and without text our own
    // line with method and status.
    const { error_description, error, message } = (answer ?? {}) as Record<string, string>;
    const ours = `Failed ${method} with status: ${response.status}`;
    throw new PortalError(
      String(error_description || error || message || text || ours),
      response.status,
      answer ?? text,
    );
  }

  /** An answer without a result comes from elsewhere, such as a network that wants a login of its own. */
  private async resultOf<Result>(method: string, params: object): Promise<Result> {
    const answer = await this.executeMethod<Result>(method, params);
    // Only null and undefined count as no result; a result of 0 or false passes.
    return answer?.result ?? unreachable();
  }

  /**
   * The configId from here is what registerUser and getDialog ask for as config_id.
   */
  async getWidgetConfig(code: string, livechat_auth_id = 'guest') {
    const { configId, configName, operators } = await this.resultOf<WidgetConfig>(
      'imopenlines.widget.config.get',
      { livechat_auth_id, code },
    );
    return { configId, channelName: configName, operators };
  }

  /**
   * Makes a visitor known and gives the hash that later calls hand over in place of "guest". The
   * folder for files is not part of this answer; getDialog or getFolderId supplies it.
   */
  async registerUser(livechat_auth_id: string, config_id: number) {
    const { id, hash, chatId, dialogId } = await this.resultOf<
      { id: number; hash: string } & Omit<Dialog, 'diskFolderId'>
    >('imopenlines.widget.user.register', { livechat_auth_id, config_id });
    return { userId: id, hash, chatId, dialogId };
  }

  async getUser(livechat_auth_id: string) {
    const params = { livechat_auth_id };
    return {
      userId: (await this.resultOf<{ id: number }>('imopenlines.widget.user.get', params)).id,
    };
  }

  async getDialog(livechat_auth_id: string, config_id: number) {
    const { chatId, dialogId, diskFolderId } = await this.resultOf<Dialog>(
      'imopenlines.widget.dialog.get',
      { livechat_auth_id, config_id },
    );
    return { chatId, dialogId, folderId: diskFolderId };
  }

  /** The address on which the portal tells what is new. */
  async pullConfig(livechat_auth_id: string) {
    const { server, channels, api } = await this.resultOf<{
      server: { websocket_secure: string };
      channels: { private: { id: string } };
      api: { revision_web: number };
    }>('pull.config.get', { livechat_auth_id });
    // The id becomes part of a query, where a bare "&", "+" or "/" could change its meaning, so it
    // is encoded.
    const channel = encodeURIComponent(channels.private.id);
    return {
      ws_url: `${server.websocket_secure}?CHANNEL_ID=${channel}&jsonRpc=true&revision=${api.revision_web}`,
    };
  }

  /** The newest page. */
  readMessages = (livechat_auth_id: string, chat_id: number) =>
    this.loadPrevMessages(livechat_auth_id, chat_id, NEWEST);

  /** The page before a message. */
  loadPrevMessages = (livechat_auth_id: string, chat_id: number, last_id: number) =>
    this.getPage({ livechat_auth_id, chat_id, last_id });

  /** What came after a message. */
  getNewMessages = (livechat_auth_id: string, chat_id: number, first_id: number) =>
    this.getPage({ livechat_auth_id, chat_id, first_id });

  /**
   * The params hold either last_id, for what lies before a message, or first_id, for what came
   * after it. A page without an array of messages is treated like no answer at all, so callers can
   * map over the list without a check.
   */
  private async getPage(params: object): Promise<PortalPage> {
    const page = await this.resultOf<PortalPage>('im.dialog.messages.get', params);
    if (!Array.isArray(page.messages)) return unreachable();
    return {
      messages: listOf(page.messages, 'id'),
      files: listOf(page.files, 'id'),
      users: listOf(page.users),
    };
  }

  /** Gives the new message's id. */
  sendMessage = (livechat_auth_id: string, chat_id: number, message: string) =>
    this.resultOf<number>('im.message.add', { livechat_auth_id, chat_id, message });

  /** The folder for the chat's files. */
  async getFolderId(livechat_auth_id: string, chat_id: number) {
    const params = { livechat_auth_id, chat_id };
    return { folderId: (await this.resultOf<{ ID: number }>('im.disk.folder.get', params)).ID };
  }

  /**
   * Serves in two ways: sendFile posts to this address itself, while sendFileIOS hands it to the
   * relay as the form field "url".
   */
  private uploadAddress = (name: string) =>
    this.diskAddress({ action: 'imopenlines.widget.disk.upload', filename: name });

  /**
   * Values are encoded, so a file called "a&b.txt" goes out as "a%26b.txt" and does not begin a
   * new parameter. Keys go in as they are and must be plain names.
   */
  private diskAddress(params: Record<string, string | number | boolean>): string {
    const pairs = Object.entries(params).map(
      ([key, value]) => `${key}=${encodeURIComponent(value)}`,
    );
    return `${this.base}/bitrix/services/main/ajax.php?${pairs.join('&')}`;
  }

  /** Sends a file as a message, by way of the relay. Serves every platform. */
  async sendFileIOS(
    livechat_auth_id: string,
    dialogId: string,
    chat_id: number,
    folderId: number,
    file: PickedFile,
  ) {
    // The relay gets as form fields what sendFile puts into headers and address: the hash, the
    // dialog and the target. Only the upload takes this way; commit speaks to the portal directly.
    const form = new FormData();
    form.append('file', file.blob, file.name);
    form.append('hash', livechat_auth_id);
    form.append('dialogId', dialogId);
    form.append('url', this.uploadAddress(file.name));
    const uploaded = await requestOpenly(uploadRelay, { method: 'POST', body: form });
    return this.commit(uploaded, { livechat_auth_id, dialogId, chat_id, folderId }, file.name);
  }

  /** The same without the relay. */
  async sendFile(
    livechat_auth_id: string,
    dialogId: string,
    chat_id: number,
    folderId: number,
    body: Blob & { name: string },
  ) {
    const uploaded = await requestOpenly(this.uploadAddress(body.name), {
      method: 'POST',
      headers: {
        'content-type': 'multipart/form-data',
        'livechat-auth-id': livechat_auth_id,
        'livechat-dialog-id': dialogId,
      },
      body,
    });
    return this.commit(uploaded, { livechat_auth_id, dialogId, chat_id, folderId }, body.name);
  }

  /** Puts an uploaded file into the chat's folder, and then into the chat. */
  private async commit(
    uploaded: Response,
    to: { livechat_auth_id: string; dialogId: string; chat_id: number; folderId: number },
    filename: string,
  ): Promise<{ file: PortalFile; message_id: number }> {
    // Each step feeds the next: the upload's token becomes contentId, the id of the file committed
    // to the folder becomes upload_id, and the last call makes the chat message. A failure at any
    // step throws, and nothing here undoes the steps before it.
    const { livechat_auth_id, dialogId, chat_id, folderId } = to;
    if (!uploaded.ok) {
      throw new ServerError(`Failed upload -> status-code = ${uploaded.status}`, uploaded.status);
    }
    const upload = (await readJson(uploaded)) as { status?: string; data: { token: string } };
    // An upload can fail under a good HTTP status, so the answer's own status decides, and the
    // token is read only after that.
    if (upload?.status !== 'success') throw new Error(`Response => ${JSON.stringify(upload)}`);

    // As the portal is asked for a unique name, the stored file may be called "notes (1).pdf"
    // where "notes.pdf" was sent. The matching of copies in conversation.ts allows for that.
    const committed = await requestOpenly(
      this.diskAddress({
        action: 'imopenlines.widget.disk.commit',
        filename,
        folderId,
        contentId: upload.data.token,
        generateUniqueName: true,
      }),
      {
        method: 'POST',
        headers: {
          'content-type': 'application/json',
          'livechat-auth-id': livechat_auth_id,
          'livechat-dialog-id': dialogId,
        },
      },
    );
    if (!committed.ok) {
      throw new ServerError(`Failed commit -> status-code = ${committed.status}`, committed.status);
    }
    const { data } = (await readJson(committed)) as { data: { file: { id: number } } };
    const { FILES, DISK_ID, MESSAGE_ID } = await this.resultOf<{
      FILES: Record<string, PortalFile>;
      DISK_ID: number[];
      MESSAGE_ID: number;
    }>('im.disk.file.commit', { livechat_auth_id, chat_id, upload_id: data.file.id });
    // The files are keyed by disk id: a DISK_ID of [57] leads to FILES.upload57. When that entry
    // is absent the call fails, though the portal has already answered the commit, so such a
    // failure does not prove that no message was made.
    const file = FILES[`upload${DISK_ID[0]}`];
    return { file: file ?? unreachable(), message_id: MESSAGE_ID };
  }

  /** Reads the widget's settings, makes the visitor known and opens the chat, all in one request. */
  async initiate(code: string, livechat_auth_id = 'guest') {
    // The $result[...] parts are filled in by the portal from commands that ran earlier in the
    // batch. So the settings must be added before whatever uses configId, and the registration
    // before whatever uses its hash.
    const config = 'imopenlines.widget.config.get';
    const register = 'imopenlines.widget.user.register';
    const dialog = `imopenlines.widget.dialog.get?config_id=$result[${config}][configId]`;
    const form = new FormData();
    // Each command is filed under its method name, the part before "?", and $result looks it up by
    // that name. Two commands of one method in a batch would share a key.
    const add = (command: string) => form.append(`cmd[${command.split('?')[0]}]`, command);
    form.append('livechat_auth_id', livechat_auth_id);
    add(`${config}?code=${code}`);
    // A guest has no hash until the registration within this batch has run, so the dialog command
    // takes it from there. A known visitor's hash is already in the form field livechat_auth_id.
    if (livechat_auth_id === 'guest') {
      add(`${register}?config_id=$result[${config}][configId]`);
      add(`${dialog}&livechat_auth_id=$result[${register}][hash]`);
    } else {
      add('imopenlines.widget.user.get?');
      add(dialog);
    }
    const response = await this.batch(form);
    const answer = (await readJson(response)) as {
      error?: unknown;
      result?: { result?: Record<string, object> };
    } | null;
    // A batch can be refused in its body under a good HTTP status, so both are looked at.
    if (!response.ok || answer?.error) throw new Error(`Failed with status: ${response.status}`);
    // The results of all commands are laid into one flat object, where a later command's field
    // replaces an earlier one of the same name. A command added to the batch must not bring a
    // field that clashes, such as another id.
    const merged = Object.assign({}, ...Object.values(answer?.result?.result ?? {}));
    const { configId, configName, operators, id, hash, chatId, dialogId, name, email, phone } =
      merged;
    // The hash is the new one after a registration; otherwise the one handed in is given back.
    return {
      configId,
      channelName: configName,
      operators,
      userId: id,
      hash: hash || livechat_auth_id,
      chatId,
      dialogId,
      user: { id, name, emial: email, phone },
    };
  }

  /** Tells the team who writes. Nobody waits for it. */
  sendDetails(
    livechat_auth_id: string,
    chat_id: number,
    name: string,
    email: string,
    phone: string,
  ): void {
    const fields = Object.entries({ name, email, phone }).map(
      ([key, value]) => `&FIELDS[${key}]=${encodeURIComponent(value)}`,
    );
    const send = 'imopenlines.widget.form.send';
    const form = new FormData();
    form.append('livechat_auth_id', livechat_auth_id);
    form.append(`cmd[${send}]`, `${send}?CHAT_ID=${chat_id}&FORM=WELCOME${fields.join('')}`);
    // The caller gets no promise, so a failure has to end here, or it would surface as an
    // unhandled rejection.
    this.batch(form).catch(() => {});
  }

  private batch = (form: FormData) =>
    requestOpenly(`${this.base}/rest/batch.json`, { method: 'POST', body: form });
}

/**
 * The app shares this one instance, so setUrl on it changes the portal for everyone who imports
 * it.
 */
export const portal = new OpenLinesClient();
