import { browserSeat } from './browserSeat';
import { browserStorage } from './browserStorage';
import { pageClock } from './pageClock';
import { type Connection, type ConnectionEvents, type HttpRequest, MissingAsset, type Platform } from './platform';

/** How the simulated host answers questions: as usual, unless the page's address says `?host=ask` or `?host=no`. */
const answer = new URLSearchParams(location.search).get('host') ?? 'yes';

function request({ method, url, body, headers, timeout, done }: HttpRequest): { abort(): void } {
  const controller = new AbortController();
  let open = true;
  const finish = (error: string | null, text: string) => {
    if (!open) return;
    open = false;
    window.clearTimeout(timer);
    done(error, text);
  };
  const timer = window.setTimeout(() => {
    finish('timeout', '');
    controller.abort();
  }, timeout);
  fetch(url, { method, signal: controller.signal, ...(body !== undefined && { body }), ...(headers && { headers }) })
    .then(async (response) => {
      const text = await response.text();
      finish(response.ok ? null : `status ${response.status}`, text);
    })
    .catch((error: Error) => finish(error.message || 'failed', ''));
  return {
    abort: () => {
      open = false;
      window.clearTimeout(timer);
      controller.abort();
    },
  };
}

function connect(url: string, events: ConnectionEvents): Connection {
  const socket = new WebSocket(url);
  let open = true;
  const close = (failed: boolean) => {
    if (!open) return;
    open = false;
    events.closed(failed);
  };
  socket.onopen = () => open && events.opened();
  socket.onmessage = ({ data }) => open && typeof data === 'string' && events.received(data);
  socket.onerror = () => close(true);
  socket.onclose = () => close(false);
  return {
    send: (text) => socket.send(text),
    close: () => {
      open = false;
      socket.close();
    },
  };
}

/** Copies a text in an older way, which also works on addresses without https, where pages have no clipboard. */
function copyByCommand(text: string): boolean {
  const field = document.createElement('textarea');
  field.value = text;
  field.readOnly = true;
  field.style.position = 'fixed';
  document.body.append(field);
  field.select();
  const done = document.execCommand('copy');
  field.remove();
  return done;
}

declare global {
  interface Window {
    /** Files that `index.html` has requested already. */
    early?: Map<string, Promise<Response>>;
  }
}

/**
 * Fetches a file, and has the browser ask whether its copy is still the newest: browsers keep files for days, and those of an older version don't fit
 * this one.
 */
function fetchNewest(url: string): Promise<Response> {
  const early = window.early?.get(url);
  window.early?.delete(url);
  return early ?? fetch(url, { cache: 'no-cache' });
}

/** Bytes that are unpacked at once, which takes some milliseconds of a frame. */
const PIECE_BYTES = 2 ** 16;
/** Waits until the page has done its other work. Timers would take longer, and sleep in a window that nobody sees. */
const nextTurn = (): Promise<void> =>
  new Promise((done) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = () => {
      port1.close();
      done();
    };
    port2.postMessage(null);
  });
/** Hands out the bytes piece by piece, because otherwise everything is unpacked in one go, and a frame has to wait. */
function inPieces(bytes: Uint8Array): ReadableStream<BufferSource> {
  let at = 0;
  return new ReadableStream({
    async pull(control) {
      await nextTurn();
      control.enqueue(bytes.slice(at, at + PIECE_BYTES));
      at += PIECE_BYTES;
      if (at >= bytes.length) control.close();
    },
  });
}

/** Bytes that are read at most of a file that the player chooses. No browser can save so much for a page. */
const MAX_FILE_BYTES = 1 << 25;

export const browserPlatform: Platform = {
  isBrowser: true,
  now: () => Date.now(),
  random: () => Math.random(),
  ticks: pageClock.ticks,
  after: pageClock.after,
  every: pageClock.every,
  storage: browserStorage,
  seat: browserSeat,
  request,
  connect,
  async read(url) {
    const response = await fetchNewest(url);
    // Many servers answer with the start page in place of a file that they do not have.
    const bPage = response.headers.get('content-type')?.startsWith('text/html');
    if (response.status === 404 || (response.ok && bPage)) throw new MissingAsset(`there is no ${url}`);
    if (!response.ok) throw new Error(`${url} answered ${response.status}`);
    return new Uint8Array(await response.arrayBuffer());
  },
  // Unpacks with the browser's own means, which are quicker than any script.
  unpack: (bytes) => new Response(inPieces(bytes).pipeThrough(new DecompressionStream('deflate'))).text(),
  copyText: (text) =>
    navigator.clipboard
      ? navigator.clipboard.writeText(text).then(
          () => true,
          () => copyByCommand(text),
        )
      : Promise.resolve(copyByCommand(text)),
  readCopied: async () => (await navigator.clipboard?.readText?.().catch(() => null)) ?? null,
  alert: (text) => window.alert(text),
  offerFile(name, text) {
    const link = document.createElement('a');
    link.href = URL.createObjectURL(new Blob([text]));
    link.download = name;
    link.click();
    // Some browsers fetch the file only when the player has said where it goes.
    setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
  },
  askForFile(took) {
    const field = document.createElement('input');
    Object.assign(field, { type: 'file', hidden: true });
    field.oncancel = () => field.remove();
    field.onchange = async () => {
      field.remove();
      // A file that can't be read counts as an empty one.
      took(
        (await field.files?.[0]
          ?.slice(0, MAX_FILE_BYTES)
          .text()
          .catch(() => '')) ?? '',
      );
    };
    // Some browsers forget a field that isn't on the page before the player has chosen a file.
    document.body.append(field);
    field.click();
  },
  bAsks: answer === 'ask',
  confirm: (question, usual = true) => (answer === 'ask' ? window.confirm(question) : answer === 'yes' && usual),
};
