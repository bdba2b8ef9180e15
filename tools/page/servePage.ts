import { existsSync, readFileSync, statSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize } from 'node:path';
import { gzipSync } from 'node:zlib';
import { assetFolder } from '../assetOutput';
import { buildPage } from './buildPage';

const types: Record<string, string> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.json': 'application/json',
  '.txt': 'text/plain',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
  '.mp3': 'audio/mpeg',
};
/** Files that are sent compressed, as real servers do. */
const packs = /\.(html|js|css|json|txt)$/;

export interface ServedPage {
  address: string;
  close(): void;
}

/** Serves folders as one, on a port of its own. */
export async function serveFolders(folders: string[]): Promise<ServedPage> {
  // Compressed texts stay in memory, because each new browser asks for all of the code again, and compressing it takes half a second.
  const packedTexts = new Map<string, Buffer>();
  const server = createServer((request, response) => {
    const path = normalize(decodeURIComponent(new URL(request.url!, 'http://page').pathname)).replace(/\/$/, '/index.html');
    const file = folders.map((folder) => join(folder, path)).find((one) => existsSync(one) && statSync(one).isFile());
    if (!file) {
      response.writeHead(404).end();
      return;
    }
    const { mtimeMs, size } = statSync(file);
    const etag = `"${size}-${mtimeMs}"`;
    const headers = { etag, 'cache-control': 'no-cache', 'content-type': types[extname(file)] ?? 'application/octet-stream' };
    if (request.headers['if-none-match'] === etag) {
      response.writeHead(304, headers).end();
      return;
    }
    if (!packs.test(file)) {
      response.writeHead(200, headers).end(readFileSync(file));
      return;
    }
    const state = `${file} ${etag}`;
    const packed = packedTexts.get(state) ?? gzipSync(readFileSync(file));
    packedTexts.set(state, packed);
    response.writeHead(200, { ...headers, 'content-encoding': 'gzip' }).end(packed);
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  return { address: `http://127.0.0.1:${(server.address() as AddressInfo).port}/`, close: () => server.close() };
}

/** Builds the page if it has changed and serves it with its assets. */
export const servePage = async (options?: { minify?: boolean }): Promise<ServedPage> => serveFolders([await buildPage(options), assetFolder]);
