import { type Font, widthsOf } from './font';

/** Never at the start of a line. */
const closing = new Set('，。、；：？！）》」』】〉”’…—·%‰℃,.;:?!)]}~～元');
/** Never at the end of a line: 每 goes with what it counts, as in 每小时, and 含 with what is in a sum. */
const opening = new Set('每含（《「『【〈“‘([{￥$');
/** Where one breathes. */
const pauses = new Set('，。；：？！…');
const latin = /[\p{Script=Latin}\p{Nd}.,:/%+\-−±_'@#&]/u;

const number = /[\d+\-−±]/;
/** A 到 from one number to another, as in −9到−5. */
const isSpan = (signs: readonly string[], at: number): boolean =>
  signs[at] === '到' && /\d/.test(signs[at - 1] ?? '') && number.test(signs[at + 1] ?? '');

/** What a number counts: nobody reads a sum without it. */
const units = new Set('块个天点岁次件班把盒种张条只支杯碗瓶袋包斤吨级秒匹分小年月');
const numeral = /[\d一二两三四五六七八九十百千几半]/;
/** What only closes the word before it, as in 够了; 了解 is a word of its own. */
const particle = /^(?:了(?![解不结断却])|[吗呢吧])/;
/** Latin words, numbers with their units and spans stay whole, and marks cling to the sign that they belong to. Answers whether a sign goes with the one before it. */
function joins(signs: readonly string[], at: number): boolean {
  const [last, sign] = [signs[at - 1]!, signs[at]!];
  if (last === ' ' || sign === ' ') return false;
  return (
    closing.has(sign) ||
    opening.has(last) ||
    particle.test(sign + (signs[at + 1] ?? '')) ||
    (latin.test(sign) && latin.test(last)) ||
    // 第十九把
    (numeral.test(last) && (units.has(sign) || numeral.test(sign))) ||
    (last === '第' && numeral.test(sign)) ||
    // 花了162块
    (last === '了' && /\d/.test(sign)) ||
    (sign === '了' && /\d/.test(signs[at + 1] ?? '')) ||
    // 心态+6
    (sign === '+' && /\d/.test(signs[at + 1] ?? '')) ||
    isSpan(signs, at) ||
    isSpan(signs, at - 1)
  );
}

/** Texts that were broken lately: a screen that is brought up to date says the same few again and again. */
const broken = new Map<string, readonly string[]>();
const MOST_BROKEN = 500;

/** A few signs in brackets, as in （贡献20）. */
const aside = '（[^（）\\n]{1,6}）';
let whole = new RegExp(aside, 'g');
/** Names that no dictionary knows, such as 花爷: no line ends within one, nor within a short aside. */
export function keepWhole(words: readonly string[]): void {
  whole = new RegExp([...words.filter((word) => /^\p{Script=Han}{2,}$/u.test(word)), aside].join('|'), 'g');
  broken.clear();
}
/** The signs that go on with a name or an aside. */
function nameSigns(signs: readonly string[]): Set<number> {
  const inner = new Set<number>();
  if (signs.some((sign) => sign.length > 1)) return inner;
  for (const { 0: name, index } of signs.join('').matchAll(whole)) for (let i = 1; i < name.length; i++) inner.add(index + i);
  return inner;
}

/** A line's first sign, and the one after its last. */
export type Line = readonly [from: number, to: number];

/** How much of a line is enough for it to end where one breathes. */
const ENOUGH = 0.7;
/**
 * Breaks signs of known widths into lines no wider than `width`. What must stay whole and is wider by itself is cut. `bBreathes`: a line that is
 * nearly full ends where one breathes, and leaves the beginning of what comes next to the line below.
 */
function breakSigns(signs: readonly string[], widths: readonly number[], width: number, inWord?: ReadonlySet<number>, bBreathes = false): Line[] {
  const lines: Line[] = [];
  let start = 0;
  let used = 0;
  /** The last place in this line where one breathes, and the width up to there. */
  let breath = { at: 0, used: 0 };
  const end = (at: number, next: number) => {
    let to = at;
    while (to > start && signs[to - 1] === ' ') to--;
    lines.push([start, to]);
    start = next;
    used = 0;
  };
  const feed = (from: number, size: number) => {
    if (used + size > width + 0.01 && from > start) {
      const blank = signs[from] === ' ';
      const left = used - breath.used;
      if (breath.at > start && breath.at < from && breath.used >= ENOUGH * width && left + size <= width) {
        end(breath.at, breath.at);
        used = left;
      } else {
        end(from, blank ? from + 1 : from);
        if (blank) return;
      }
    }
    used += size;
  };
  let at = 0;
  while (at < signs.length) {
    if (signs[at] === '\n') {
      end(at, ++at);
      continue;
    }
    const from = at;
    let size = widths[at++]!;
    while (at < signs.length && signs[at] !== '\n' && (inWord?.has(at) || joins(signs, at))) size += widths[at++]!;
    if (size <= width) {
      feed(from, size);
      if (bBreathes && pauses.has(signs[at - 1]!)) breath = { at, used };
      continue;
    }
    for (let i = from; i < at; ) {
      const cut = i;
      let part = widths[i++]!;
      // Also here a comma takes the sign before it along; where there is room for one sign only, it hangs over.
      while (i < at && closing.has(signs[i]!) && (part + widths[i]! <= width || i === cut + 1)) part += widths[i++]!;
      feed(cut, part);
    }
  }
  end(at, at);
  return lines;
}

/** `evenly`: as `breakEvenly` does. */
export function breakLines(text: string, width: number, font: Font, evenly = false): string[] {
  const key = `${width} ${evenly} ${font.face} ${font.size} ${font.weight} ${text}`;
  let lines = broken.get(key);
  if (!lines) {
    const signs = [...text];
    lines = (evenly ? breakEvenly : breakFully)(signs, widthsOf(signs, font), width).map(([from, to]) => signs.slice(from, to).join(''));
    if (broken.size >= MOST_BROKEN) broken.clear();
    broken.set(key, lines);
  }
  return [...lines];
}

/** Whether the lines are too narrow for a number, a sum or a name, which would be cut. */
export function cuts(text: string, width: number, font: Font): boolean {
  const signs = [...text];
  const widths = widthsOf(signs, font);
  const named = nameSigns(signs);
  let whole = 0;
  return signs.some((sign, at) => {
    const bGoesOn = at > 0 && sign !== '\n' && signs[at - 1] !== '\n' && (named.has(at) || joins(signs, at));
    whole = widths[at]! + (bGoesOn ? whole : 0);
    return bGoesOn && whole > width + 0.01 && !closing.has(sign);
  });
}

const chinese = 'Segmenter' in Intl ? new Intl.Segmenter('zh', { granularity: 'word' }) : null;
/** The signs that go on with a word: 们 of 他们. */
function innerSigns(signs: readonly string[]): Set<number> {
  const inner = new Set<number>();
  let at = 0;
  for (const { segment } of chinese?.segment(signs.join('')) ?? []) {
    const { length } = [...segment];
    for (let i = 1; i < length; i++) inner.add(at + i);
    at += length;
  }
  return inner;
}

/** So few signs look lost on a last line, below a long one. */
const FEW = 3;
/** With words whole, unless that takes a line more; and what stayed whole. */
function breakWords(signs: readonly string[], widths: readonly number[], width: number): { lines: Line[]; inWord: ReadonlySet<number> } {
  const named = nameSigns(signs);
  const loose = breakSigns(signs, widths, width, named);
  if (loose.length === 1) return { lines: loose, inWord: named };
  const inner = new Set([...innerSigns(signs), ...named]);
  const whole = breakSigns(signs, widths, width, inner);
  return whole.length > loose.length ? { lines: loose, inWord: named } : { lines: whole, inWord: inner };
}
/** Fills its lines. The last signs, where they would stand alone, take along what is said in one breath, or the word before them where that is too long. */
export function breakFully(signs: readonly string[], widths: readonly number[], width: number): Line[] {
  const { lines: full, inWord: named } = breakWords(signs, widths, width);
  const breathing = full.length > 1 ? breakSigns(signs, widths, width, named, true) : full;
  const lines = breathing.length > full.length ? full : breathing;
  const isParted = (from: number, to: number): boolean => signs.slice(from, to).includes('\n');
  for (let i = 1; i < lines.length; i++) {
    const [[start, end], [from, to]] = [lines[i - 1]!, lines[i]!];
    const isLast = i === lines.length - 1 || isParted(to, lines[i + 1]![0]);
    const last = signs.slice(from, to).filter((sign) => !closing.has(sign)).length;
    if (!isLast || isParted(end, from) || last === 0 || last > Math.min(FEW, (end - start + 1) / 2)) continue;
    const isStart = (at: number) => !inner.has(at) && !joins(signs, at);
    const inner = innerSigns(signs);
    const half = start + (end - start) / 2;
    let word = end - 1;
    while (word >= half && !(pauses.has(signs[word - 1]!) && isStart(word))) word--;
    if (word < half) for (word = end - 1; word > start && !isStart(word); ) word--;
    // A line of few signs stays as it is.
    if (word < half) continue;
    lines[i - 1] = [start, signs[word - 1] === ' ' ? word - 1 : word];
    lines[i] = [word, to];
  }
  return lines;
}

const TRIES = 6;
/**
 * As few lines, but none of a paragraph much longer than its others, so that no last word stands alone under the middle of a text. Words stay whole
 * unless that takes a line more.
 */
export function breakEvenly(signs: readonly string[], widths: readonly number[], width: number): Line[] {
  const lines: Line[] = [];
  for (let from = 0; from <= signs.length; ) {
    const end = signs.indexOf('\n', from);
    const to = end < 0 ? signs.length : end;
    for (const [first, last] of balance(signs.slice(from, to), widths.slice(from, to), width)) lines.push([from + first, from + last]);
    from = to + 1;
  }
  return lines;
}
function balance(signs: readonly string[], widths: readonly number[], width: number): Line[] {
  let { lines, inWord } = breakWords(signs, widths, width);
  if (lines.length === 1) return lines;
  let [low, high] = [width / 2, width];
  for (let i = 0; i < TRIES; i++) {
    const middle = (low + high) / 2;
    const tried = breakSigns(signs, widths, middle, inWord);
    if (tried.length > lines.length) low = middle;
    else [high, lines] = [middle, tried];
  }
  // A little wider, where that lets every line end where one breathes, and leaves no short one below.
  const sizeOf = ([from, to]: Line) => widths.slice(from, to).reduce((sum, one) => sum + one, 0);
  const ends = ([, to]: Line, i: number, all: readonly Line[]) => i === all.length - 1 || pauses.has(signs[to - 1]!);
  const tries = [high, (high + width) / 2, width].map((wide) => breakSigns(signs, widths, wide, inWord, true));
  const fitting = tries.filter(({ length }) => length === lines.length);
  const breathing = fitting.find((one) => one.every(ends) && 2 * sizeOf(one.at(-1)!) >= Math.max(...one.map(sizeOf)));
  return breathing ?? fitting[0] ?? lines;
}
