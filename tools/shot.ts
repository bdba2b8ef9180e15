import { mkdirSync } from 'node:fs';
import { chromium } from 'playwright-core';
import { createServer } from 'vite';
import { findChromium, root } from './prepare.mjs';

const [address = '?kit', file = 'kit'] = process.argv.slice(2);
const server = await createServer({ root, logLevel: 'error', server: { port: 0 } });
await server.listen();
const browser = await chromium.launch({
  executablePath: findChromium()!,
  args: [
    '--disable-quic',
    '--no-first-run',
    '--disable-background-networking',
    '--use-gl=angle',
    '--use-angle=swiftshader',
    '--enable-unsafe-swiftshader',
  ],
});
const page = await browser.newPage({ viewport: { width: 1024, height: 576 } });
page.on('console', (message) => console.log(message.type(), message.text()));
page.on('pageerror', (error) => console.log('error', error.stack));
await page.goto(`${server.resolvedUrls!.local[0]}${address}`);
await page.waitForTimeout(Number(process.env.WAIT ?? 2500));
mkdirSync(`${root}/shots`, { recursive: true });
await page.screenshot({ path: `${root}/shots/${file}.png` });
await browser.close();
await server.close();
