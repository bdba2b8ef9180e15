/** All that is read: numbers, names, comparisons, && || ! and brackets. */
const TOKEN = /\s*(\d+(?:\.\d+)?|[A-Za-z_]\w*|&&|\|\||[=!]==?|[<>]=?|[!()])/y;

function split(text: string): string[] {
  const tokens: string[] = [];
  TOKEN.lastIndex = 0;
  const end = text.trimEnd().length;
  while (TOKEN.lastIndex < end) {
    const at = TOKEN.lastIndex;
    const token = TOKEN.exec(text)?.[1];
    if (token === undefined) throw new Error(`"${text.slice(at)}" can not be read`);
    tokens.push(token);
  }
  return tokens;
}

const compare: Record<string, (a: number, b: number) => boolean> = {
  '<': (a, b) => a < b,
  '<=': (a, b) => a <= b,
  '>': (a, b) => a > b,
  '>=': (a, b) => a >= b,
  '==': (a, b) => a === b,
  '===': (a, b) => a === b,
  '!=': (a, b) => a !== b,
  '!==': (a, b) => a !== b,
};

/** Tells whether the condition of a scheme or a template holds. The texts come from online parameters, so they are read and never run. */
export class ZVAdvExpManager {
  private keys = new Set<string>();

  constructor(private readonly counter: (key: string) => number) {}

  updateExpKeys(keys: readonly string[]): void {
    this.keys = new Set(keys);
  }

  /** Returns whether a condition holds. An empty text holds, and one that can't be read doesn't. */
  calcExp(text = ''): boolean {
    if (!text.trim()) return true;
    try {
      const tokens = split(text);
      const value = this.either(tokens);
      if (tokens.length) throw new Error(`"${tokens[0]}" is too much`);
      return value !== 0;
    } catch (error) {
      console.warn(`ZVAdvExpManager.calcExp "${text}":`, (error as Error).message);
      return false;
    }
  }

  // Each of these functions removes the tokens that it reads.
  private either(tokens: string[]): number {
    let value = this.both(tokens);
    while (tokens[0] === '||') {
      tokens.shift();
      const next = this.both(tokens);
      value ||= next;
    }
    return value;
  }
  private both(tokens: string[]): number {
    let value = this.comparison(tokens);
    while (tokens[0] === '&&') {
      tokens.shift();
      const next = this.comparison(tokens);
      value &&= next;
    }
    return value;
  }
  private comparison(tokens: string[]): number {
    const value = this.single(tokens);
    const holds = compare[tokens[0] ?? ''];
    if (!holds) return value;
    tokens.shift();
    return Number(holds(value, this.single(tokens)));
  }
  private single(tokens: string[]): number {
    const token = tokens.shift();
    if (token === '!') return Number(this.single(tokens) === 0);
    if (token === '(') {
      const value = this.either(tokens);
      if (tokens.shift() !== ')') throw new Error('a bracket stays open');
      return value;
    }
    if (token === undefined) throw new Error('it ends too early');
    if (/^\d/.test(token)) return Number(token);
    if (this.keys.has(token)) return this.counter(token);
    throw new Error(`nobody knows "${token}"`);
  }
}
