const coming = new Map<string, Promise<void>>();
for (const { href, src } of document.querySelectorAll<HTMLLinkElement & HTMLScriptElement>('link[rel=modulepreload], script[src]'))
  coming.set(href || src, Promise.resolve());

async function fetchFile(url: string): Promise<void> {
  try {
    const response = await fetch(url);
    if (response.status >= 500) throw new Error(`${url} answered ${response.status}`);
    await response.arrayBuffer();
  } catch (error) {
    coming.delete(url);
    throw error;
  }
}

/**
 * Fetches code files before they are imported. A browser that could not import a file never tries again, but it fetches as often as it is asked to:
 * so a lost transfer can be repeated. `vite.config.ts` puts this before each `import()`.
 */
export async function fetchCode(urls: readonly string[]): Promise<void> {
  for (const url of urls) if (!coming.has(url)) coming.set(url, fetchFile(url));
  await Promise.all(urls.map((url) => coming.get(url)));
}
