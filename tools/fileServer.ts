// Saves what the map editor changes: `npm run files`, then open the editor from the developers' page and press ctrl and 1.
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join, resolve, sep } from 'node:path';
import { fileURLToPath } from 'node:url';
import { WebSocketServer } from 'ws';
import { SeasionWS } from '@/zvframework/network/SeasionWS';

const PORT = 8083;
/** The folder of the files, as the editors call it. */
const ROOT = 'resources/cfg/';
/** Bytes of a message, at most: more than all elements of the city together. */
const LARGEST = 32 * 2 ** 20;

const editorFolder = join(fileURLToPath(new URL('..', import.meta.url)), 'content/city/editor');

/** Whether a page comes from this machine. Any page of the web can reach the machine's own address, so all others are refused. */
function isFromHere(origin: string | undefined): boolean {
  try {
    return ['localhost', '127.0.0.1', '[::1]'].includes(new URL(origin ?? '').hostname);
  } catch {
    return false;
  }
}

/** Returns where a file of the editor lies here; null for a path that leads anywhere else. */
export function placeOf(filePath: unknown, folder = editorFolder): string | null {
  if (typeof filePath !== 'string' || !filePath.startsWith(ROOT) || !filePath.endsWith('.json') || /[\\\0]|\.\./.test(filePath)) return null;
  const place = resolve(folder, filePath.slice(ROOT.length));
  return place.startsWith(folder + sep) ? place : null;
}

interface Message {
  route?: unknown;
  data?: { filePath?: unknown; data?: unknown };
}
/** Carries out a message and returns what happened, for the log. */
export function carryOut({ route, data }: Message, folder = editorFolder): string {
  const place = placeOf(data?.filePath, folder);
  if (!place || (route !== 'keepInFile' && route !== 'removeFile')) return `refused: ${String(route)} ${String(data?.filePath)}`;
  mkdirSync(dirname(place), { recursive: true });
  // The plan still contains what was removed, so a file has to say that it is gone.
  writeFileSync(place, `${JSON.stringify(route === 'removeFile' ? null : (data?.data ?? null), null, 2)}\n`);
  return `${route === 'removeFile' ? 'removed' : 'kept'}: ${place.slice(folder.length + 1)}`;
}

export function serveFiles(port = PORT, folder = editorFolder): WebSocketServer {
  const server = new WebSocketServer({
    host: '127.0.0.1',
    port,
    maxPayload: LARGEST,
    verifyClient: ({ origin }: { origin: string }) => isFromHere(origin),
  });
  server.on('connection', (socket) => {
    const session = new SeasionWS(() => ({ send: (text) => socket.send(text), close: () => socket.close() }));
    session.on('data', (message: Message) => console.log(carryOut(message, folder)));
    socket.on('message', (text) => session.receive(String(text)));
  });
  return server;
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  serveFiles();
  console.log(`The map editor's files are kept in content/city/editor. Listening on 127.0.0.1:${PORT}; ctrl and c ends it.`);
}
