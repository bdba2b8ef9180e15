/*
 * Sends messages through a real WebSocket to a server on a temporary folder, then gives bad paths
 * straight to the functions behind it. The server sends no reply, so its log line serves as the
 * answer.
 */
import { mkdtempSync, readFileSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, it, vi } from 'vitest';
import { WebSocket } from 'ws';
import { SeasionWS } from '@/zvframework/network/SeasionWS';
import { carryOut, placeOf, serveFiles } from './fileServer';

const folder = mkdtempSync(join(tmpdir(), 'editor-'));
const said = vi.spyOn(console, 'log').mockImplementation(() => {});
/**
 * Port 0 lets the system choose a free one, which `talk` asks for.
 */
const server = serveFiles(0, folder);
afterAll(() => server.close());

const talk = (origin: string, message: object): Promise<string> =>
  new Promise((done) => {
    const socket = new WebSocket(`ws://127.0.0.1:${(server.address() as AddressInfo).port}`, { origin });
    socket.on('error', () => done('refused'));
    socket.on('open', () => new SeasionWS(() => ({ send: (text) => socket.send(text), close: () => {} })).write(message));
    // Replaces the listener of the previous call, so talks must be awaited one by one, or the
    // earlier never ends.
    said.mockImplementation((line) => {
      socket.close();
      done(String(line));
    });
  });

it('files from a map editor on this machine are saved, and messages of other pages are refused', async () => {
  const message = { route: 'keepInFile', data: { filePath: 'resources/cfg/prefabJsons1/4_Bench_1.json', data: { name: '长椅{}', x: 3 } } };
  // The handshake itself fails, so the message is never sent.
  expect(await talk('https://example.org', message)).toBe('refused');
  expect(await talk('http://localhost:5173', message)).toBe('kept: prefabJsons1/4_Bench_1.json');
  expect(JSON.parse(readFileSync(join(folder, 'prefabJsons1/4_Bench_1.json'), 'utf8'))).toEqual({ name: '长椅{}', x: 3 });
});

// `resources/cfg//etc/x.json` passes the checks of its text, but the rest, `/etc/x.json`, is
// absolute and resolves outside the folder.
it.each([
  'resources/cfg/../../../package.json',
  '/etc/x.json',
  'resources/cfg//etc/x.json',
  'resources/cfg/a\\..\\x.json',
  'resources/cfg/run.mjs',
  'resources/cfg/',
  7,
])('nothing is written to %s', (filePath) => {
  expect(placeOf(filePath, folder)).toBe(null);
  expect(carryOut({ route: 'keepInFile', data: { filePath, data: {} } }, folder)).toMatch(/^refused/);
});
