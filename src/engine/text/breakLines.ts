import { type Font, widthOf } from './font';

/** Never at the start of a line. */
const closing = new Set('，。、；：？！）》」』】〉”’…—·%‰℃,.;:?!)]}~～元');
/** Never at the end of a line. */
const opening = new Set('（《「『【〈“‘([{￥$');
const latin = /[\p{Script=Latin}\p{Nd}.,:/%+\-_'@#&]/u;

/** Pieces that stay whole: a Latin word or number, or one sign with the marks that cling to it. */
export function splitPieces(text: string): string[] {
  const pieces: string[] = [];
  let last = '';
  for (const sign of text) {
    const joins =
      pieces.length > 0 && last !== ' ' && sign !== ' ' && (closing.has(sign) || opening.has(last) || (latin.test(sign) && latin.test(last)));
    if (joins) pieces[pieces.length - 1] += sign;
    else pieces.push(sign);
    last = sign;
  }
  return pieces;
}

/** Breaks a text into lines no wider than `width`. A piece that is wider by itself is cut. */
export function breakLines(text: string, width: number, font: Font): string[] {
  const lines: string[] = [];
  for (const paragraph of text.split('\n')) {
    let line = '';
    let used = 0;
    const feed = (piece: string, size: number) => {
      if (used + size > width + 0.01 && line !== '') {
        lines.push(line.trimEnd());
        line = '';
        used = 0;
        if (piece === ' ') return;
      }
      line += piece;
      used += size;
    };
    for (const piece of splitPieces(paragraph)) {
      const size = widthOf(piece, font);
      if (size <= width) feed(piece, size);
      else for (const sign of piece) feed(sign, widthOf(sign, font));
    }
    lines.push(line.trimEnd());
  }
  return lines;
}
