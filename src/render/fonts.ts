import { ASSET, assets } from '@/engine/assets';
import type { Face } from '@/engine/text/font';
import type { FontCut } from '@/engine/text/fontCut';

/**
 * Typefaces by their use. Characters that the game's own texts don't have come from the whole typefaces, which are fetched piece by piece when
 * needed.
 */
const families: Record<Face, string[]> = {
  title: ['Game Title', 'ZCOOL KuaiLe', 'Noto Sans SC Variable'],
  text: ['Game Text', 'Noto Sans SC Variable'],
};
const ready: Record<Face, Set<string>> = { title: new Set(), text: new Set() };

/** The title typeface has one weight. Browsers would fake any other by smearing it. */
const weightOf = (face: Face, weight: number): '400' | '600' => (face === 'title' ? '400' : (String(weight) as '600'));
/** Typeface and weight for Pixi. The list is a copy, because Pixi writes into it. */
export const fontOf = (face: Face, weight: number) => ({ fontFamily: [...families[face]], fontWeight: weightOf(face, weight) });
const quoted = (names: string[]): string => names.map((name) => `"${name}"`).join(', ');
export const css = (face: Face, weight: number, size: number, lineHeight: number): string =>
  `${weightOf(face, weight)} ${size}px/${lineHeight}px ${quoted(families[face])}`;

let cuts: readonly FontCut[] = [];
const files = new Map<string, Promise<void>>();
/** Fetches a file with several parts of the typefaces, once. */
function fetchCuts(file: string): Promise<void> {
  let coming = files.get(file);
  if (!coming) {
    coming = (async () => {
      const bytes = (await assets.fetch(file, ASSET.binary)).data as Uint8Array<ArrayBuffer>;
      const load = async ({ face, signs, at, size }: FontCut) => {
        const unicodeRange = [...signs].map((sign) => `U+${sign.codePointAt(0)!.toString(16)}`).join();
        const weight = face === 'title' ? '400' : '500 800';
        document.fonts.add(await new FontFace(families[face][0]!, bytes.slice(at, at + size), { weight, unicodeRange }).load());
        for (const sign of signs) ready[face].add(sign);
      };
      await Promise.all(cuts.filter((cut) => cut.file === file).map(load));
    })();
    files.set(file, coming);
    // The next request tries again.
    coming.catch(() => files.delete(file));
  }
  return coming;
}

let ownSigns: Promise<void> = Promise.resolve();
/** Loads both typefaces with the most usual characters. Texts that are written earlier wait for them. */
export function loadFonts(): Promise<void> {
  assets.later(loadRareSigns);
  ownSigns = assets.fetch('fonts/cuts', ASSET.json).then((list) => {
    cuts = list.data as FontCut[];
    return fetchCuts('fonts/first');
  });
  return ownSigns;
}
/** Loads all other characters of the game, one file after the other, so that no text has to wait for its own. */
async function loadRareSigns(): Promise<void> {
  // Fonts that fail are asked for again by the next text.
  for (const file of new Set(cuts.map((cut) => cut.file))) await fetchCuts(file).catch((error) => console.warn(`${file} did not come`, error));
}

/** Tells the page about the whole typefaces. The browser fetches only the parts that it draws. */
export const knowAllSigns = (): Promise<unknown> => import('./allSigns');

const strangers = (face: Face, text: string): string => [...new Set(text)].filter((sign) => sign > ' ' && !ready[face].has(sign)).join('');

let coming: Promise<unknown> = Promise.resolve();
/** Resolves when all characters that were asked for so far can be drawn. */
export const signsAreHere = (): Promise<unknown> => coming;

async function fetchStrangers(face: Face, text: string): Promise<void> {
  await ownSigns;
  const rare = strangers(face, text);
  const own = cuts.filter((cut) => cut.face === face && [...rare].some((sign) => cut.signs.includes(sign)));
  await Promise.all([...new Set(own.map(({ file }) => file))].map(fetchCuts));
  const wanted = strangers(face, text);
  if (!wanted) return;
  await knowAllSigns();
  for (const family of families[face].slice(1)) await document.fonts.load(`16px "${family}"`, wanted);
  for (const sign of wanted) ready[face].add(sign);
}

/** Returns null if all characters of a text can be drawn now, else a promise that resolves when they can. */
export function fetchSigns(face: Face, text: string): Promise<void> | null {
  if (!strangers(face, text)) return null;
  const fetched = fetchStrangers(face, text).catch((error) => console.warn(`signs that did not come: ${text}`, error));
  coming = Promise.all([coming, fetched]);
  return fetched;
}

/** Lists characters of the game's own texts that a typeface lacks, because the browser would take them from another one. */
export async function missingSigns(texts: readonly { text: string; face: Face }[]): Promise<string[]> {
  await knowAllSigns();
  const missing = new Set<string>();
  for (const { text, face } of texts) {
    for (const sign of new Set(text)) {
      if (sign <= ' ' || missing.has(sign)) continue;
      const [own, whole] = families[face] as [string, string];
      const faces = await Promise.all([own, whole].map((family) => document.fonts.load(`16px "${family}"`, sign)));
      if (faces.flat().length === 0) missing.add(`"${sign}" in "${text}" is not in the ${face} face`);
    }
  }
  return [...missing];
}
