const HAN = '\\u3400-\\u9fff';
/** Characters after which a mark belongs to a Chinese sentence. */
const AFTER = `(?<=[${HAN}，。、；：？！…”’）》」』】〉~～])`;

const chinese = new RegExp(`[${HAN}]`);
const half = /[.,!?:;(]/;
const dots = new RegExp(`${AFTER}\\.{2,}|\\.{2,}(?=[${HAN}])`, 'g');
const marks = new RegExp(`${AFTER}([,!?:;]+) *|([,!?:;]+) *(?=[${HAN}])`, 'g');
const brackets = new RegExp(` *\\(([^()\\n]*[${HAN}][^()\\n]*)\\) *`, 'g');

/**
 * Sets the marks of Chinese sentences as in a book: 好吧...走,走! becomes 好吧……走，走！ This changes only what is drawn, never the text itself. Marks between
 * numbers and Latin words stay: 8:30, 1,200, (3/5).
 */
export function typeset(text: string): string {
  if (!half.test(text) || !chinese.test(text)) return text;
  return text
    .replace(dots, '……')
    .replace(marks, (_, after?: string, before?: string) => full(after ?? before!))
    .replace(brackets, '（$1）');
}

/** Returns the full-width forms of marks. In Unicode each lies the same distance behind its mark. */
const full = (signs: string): string => Array.from(signs, (sign) => String.fromCharCode(sign.charCodeAt(0) + 0xfee0)).join('');
