import { type Font, widthsOf } from './font';

/** Characters that can't begin a line. */
const closing = new Set('，。、；：？！）》」』】〉”’…—·%‰℃,.;:?!)]}~～元　');
/** Characters that can't end a line. 每 and 含 stay with the number after them, as in 每小时 and 含床钱18块. */
const opening = new Set('每含（《「『【〈“‘([{￥$');
/** Marks after which a reader pauses. A wide space parts the entries of a list. */
const pauses = new Set('，。；：？！…　');
const spaces = new Set(' 　');
const latin = /[\p{Script=Latin}\p{Nd}.,:/%+\-−±_'@#&]/u;

const number = /[\d+\-−±]/;
/** A gain or a loss, which stays with the name before it. */
const change = /^ ?[+\-−]\d/;
/** Whether this is the 到 between two numbers, as in −9到−5. */
const isSpan = (signs: readonly string[], at: number): boolean =>
  signs[at] === '到' && /\d/.test(signs[at - 1] ?? '') && number.test(signs[at + 1] ?? '');

/** Units that stay with their number: 3块, 十二个. */
const units = new Set('块个天点岁次件班把盒种张条只支杯碗瓶袋包斤吨级秒匹分小年月');
const numeral = /[\d一二两三四五六七八九十百千几半]/;
/** Particles that stay with the word before them, as in 够了. Not the 了 of 了解, which begins a word. */
const particle = /^(?:了(?![解不结断却])|[吗呢吧])/;
/** Whether no line may end before this character: inside Latin words, numbers with their units and spans, and beside marks that belong to a character. */
function joins(signs: readonly string[], at: number): boolean {
  const [last, sign] = [signs[at - 1]!, signs[at]!];
  // 好邻居 +8%
  if (last === ' ' || sign === ' ') return change.test(signs.slice(at, at + 3).join(''));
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

/** The last results of `breakLines`, because a screen that is updated shows the same few texts again and again. */
const broken = new Map<string, readonly string[]>();
const MOST_BROKEN = 500;

/** Up to six characters in brackets, as in （贡献20）. */
const aside = '（[^（）\\n]{1,6}）';
let whole = new RegExp(aside, 'g');
/** Sets the names that lines never part, such as 花爷, because no dictionary knows them. */
export function keepWhole(words: readonly string[]): void {
  whole = new RegExp([...words.filter((word) => /^\p{Script=Han}{2,}$/u.test(word)), aside].join('|'), 'g');
  broken.clear();
}
/** Positions inside names and short brackets, where no line may end. */
function nameSigns(signs: readonly string[]): Set<number> {
  const inner = new Set<number>();
  if (signs.some((sign) => sign.length > 1)) return inner;
  for (const { 0: name, index } of signs.join('').matchAll(whole)) for (let i = 1; i < name.length; i++) inner.add(index + i);
  return inner;
}

/** Positions of a line's first character, and of the one after its last. */
export type Line = readonly [from: number, to: number];

/** Share of the width from which on a line may end at a pause. */
const ENOUGH = 0.7;
/** The end of the number, name or word that begins at `from` and has to stay on one line. */
function endOfWhole(signs: readonly string[], from: number, inWord?: ReadonlySet<number>): number {
  let at = from + 1;
  while (at < signs.length && signs[at] !== '\n' && (inWord?.has(at) || joins(signs, at))) at++;
  return at;
}
const sum = (widths: readonly number[], from: number, to: number): number => {
  let width = 0;
  for (let i = from; i < to; i++) width += widths[i]!;
  return width;
};

/**
 * Breaks characters of known widths into lines no wider than `width`. A word wider than that is cut. `bBreathes`: a line ends at its last pause if it is
 * nearly full there, or if only one character would follow.
 */
function breakSigns(signs: readonly string[], widths: readonly number[], width: number, inWord?: ReadonlySet<number>, bBreathes = false): Line[] {
  const lines: Line[] = [];
  let start = 0;
  let used = 0;
  /** The last pause in this line, and the width up to there. */
  let breath = { at: 0, used: 0 };
  const end = (at: number, next: number) => {
    let to = at;
    while (to > start && spaces.has(signs[to - 1]!)) to--;
    lines.push([start, to]);
    start = next;
    used = 0;
  };
  const feed = (from: number, size: number) => {
    if (used + size > width + 0.01 && from > start) {
      const blank = signs[from] === ' ';
      const left = used - breath.used;
      if (breath.at > start && breath.at < from && left + size <= width && (breath.used >= ENOUGH * width || from - breath.at === 1)) {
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
    at = endOfWhole(signs, from, inWord);
    const size = sum(widths, from, at);
    if (size <= width) {
      feed(from, size);
      if (bBreathes && pauses.has(signs[at - 1]!)) breath = { at, used };
      continue;
    }
    for (let i = from; i < at; ) {
      const cut = i;
      let part = widths[i++]!;
      // A comma takes the character before it to the next line. Where a line has room for one character only, the comma reaches out.
      while (i < at && closing.has(signs[i]!) && (part + widths[i]! <= width || i === cut + 1)) part += widths[i++]!;
      feed(cut, part);
    }
  }
  end(at, at);
  return lines;
}

/** Breaks a text into lines no wider than `width`. `evenly`: lines of similar length, for centred texts. */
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

/** Whether a number, a sum or a name is wider than the lines, so that it would be cut. */
export function cuts(text: string, width: number, font: Font): boolean {
  const signs = [...text];
  const widths = widthsOf(signs, font);
  const named = nameSigns(signs);
  for (let from = 0, end = 0; from < signs.length; from = end) {
    end = endOfWhole(signs, from, named);
    let last = end;
    while (last > from + 1 && closing.has(signs[last - 1]!)) last--;
    if (last > from + 1 && sum(widths, from, last) > width + 0.01) return true;
  }
  return false;
}

const chinese = 'Segmenter' in Intl ? new Intl.Segmenter('zh', { granularity: 'word' }) : null;
/** Positions inside words, such as that of 们 in 他们. */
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

/** Characters, at most, that look lost on a last line below a long one. */
const FEW = 3;
/** Keeps words whole unless that takes one more line. `inWord`: positions where no line may end. */
function breakWords(signs: readonly string[], widths: readonly number[], width: number): { lines: Line[]; inWord: ReadonlySet<number> } {
  const named = nameSigns(signs);
  const loose = breakSigns(signs, widths, width, named);
  if (loose.length === 1) return { lines: loose, inWord: named };
  const inner = new Set([...innerSigns(signs), ...named]);
  const whole = breakSigns(signs, widths, width, inner);
  return whole.length > loose.length ? { lines: loose, inWord: named } : { lines: whole, inWord: inner };
}
/**
 * Fills each line before the next. A last line of a few characters gets the words since the last pause, or the last word if those are too long, unless it
 * begins after a pause itself.
 */
export function breakFully(signs: readonly string[], widths: readonly number[], width: number): Line[] {
  const { lines: full, inWord } = breakWords(signs, widths, width);
  const breathing = full.length > 1 ? breakSigns(signs, widths, width, inWord, true) : full;
  const lines = breathing.length > full.length ? full : breathing;
  const isParted = (from: number, to: number): boolean => signs.slice(from, to).includes('\n');
  for (let i = 1; i < lines.length; i++) {
    const [[start, end], [from, to]] = [lines[i - 1]!, lines[i]!];
    const isLast = i === lines.length - 1 || isParted(to, lines[i + 1]![0]);
    const last = signs.slice(from, to).filter((sign) => !closing.has(sign)).length;
    if (!isLast || pauses.has(signs[end - 1]!) || isParted(end, from) || last === 0 || last > Math.min(FEW, (end - start + 1) / 2)) continue;
    const isStart = (at: number) => !inner.has(at) && !joins(signs, at);
    const inner = innerSigns(signs);
    const half = start + (end - start) / 2;
    let word = end - 1;
    while (word >= half && !(pauses.has(signs[word - 1]!) && isStart(word))) word--;
    if (word < half) for (word = end - 1; word > start && !isStart(word); ) word--;
    // At least half of the line above stays there.
    if (word < half) continue;
    lines[i - 1] = [start, signs[word - 1] === ' ' ? word - 1 : word];
    lines[i] = [word, to];
  }
  return lines;
}

const TRIES = 6;
/** Breaks into as few lines as `breakFully`, but of similar length, so that no last word stands alone under the middle of a text. */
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
  // Somewhat wider if every line can then end at a pause, and the last one isn't short.
  const sizeOf = ([from, to]: Line) => sum(widths, from, to);
  const ends = ([, to]: Line, i: number, all: readonly Line[]) => i === all.length - 1 || pauses.has(signs[to - 1]!);
  const tries = [high, (high + width) / 2, width].map((wide) => breakSigns(signs, widths, wide, inWord, true));
  const fitting = tries.filter(({ length }) => length === lines.length);
  const breathing = fitting.find((one) => one.every(ends) && 2 * sizeOf(one.at(-1)!) >= Math.max(...one.map(sizeOf)));
  return breathing ?? fitting[0] ?? lines;
}
