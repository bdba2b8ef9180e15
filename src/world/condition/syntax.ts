/** The value of an identifier, a number or a piece of text. Undefined: unknown. */
export type Value = number | string | boolean | undefined;
export type Getter = (identifier: string) => Value | null;

/** A condition as a tree. Each leaf is one comparison. */
export type Condition = { logic: '||' | '&&'; left: Condition; right: Condition } | { express: string };

/** Placeholder for a bracket group while the text around it is split. No table contains these characters. */
const HOLDER = /\uE000(\d+)\uE001/g;

/** Parses a condition. "||" binds weaker than "&&"; square brackets group and can't be nested. */
export function parse(text: string): Condition {
  const groups: string[] = [];
  const flat = text.replace(/\[([^\]]+)\]/g, (_, group: string) => `\uE000${groups.push(group) - 1}\uE001`);
  const logic = flat.includes('||') ? '||' : flat.includes('&&') ? '&&' : null;
  const putBack = (part: string, bracketed: boolean) =>
    part.replace(HOLDER, (_, index: string) => (bracketed ? `[${groups[Number(index)]}]` : groups[Number(index)]!));
  if (!logic) {
    const express = putBack(flat, false);
    // Brackets around the whole text change nothing.
    return groups.length > 0 && /\|\||&&/.test(express) ? parse(express) : { express };
  }
  const at = flat.indexOf(logic);
  const [left, right] = [flat.slice(0, at), flat.slice(at + logic.length)].map((side) => parse(putBack(side, /\|\||&&/.test(side))));
  return { logic, left: left!, right: right! };
}

/** Returns whether a text holds. `get` is asked first for each word; with `bAll` both sides of each "&&" and "||" are evaluated. */
export type Test = (get: Getter | null | undefined, bAll: boolean) => boolean;
/** Looks a word up once, and returns a function that reads its current value. */
type Words = (identifier: string) => () => Value;
const nobodyKnows: Words = () => () => undefined;

/** Turns a parsed condition into a function that can be called again and again. */
export function compile(node: Condition, words = nobodyKnows): Test {
  if ('express' in node) return compare(node.express, words);
  const left = compile(node.left, words);
  // Compiled at the first need, because the left side often decides.
  let right: Test = (get, bAll) => {
    right = compile(node.right, words);
    return right(get, bAll);
  };
  const decides = node.logic === '||';
  return (get, bAll) => {
    const first = left(get, bAll);
    if (first !== decides) return right(get, bAll);
    if (bAll) right(get, bAll);
    return first;
  };
}

type Reading = (get: Getter | null | undefined) => Value;

function compare(express: string, words: Words): Test {
  const found = /[><=!]=?/.exec(express);
  // A bare value holds if it is 0 or less.
  const [left, sign, right]: [Reading, string, Reading] = found
    ? [side(express.slice(0, found.index), words), found[0], side(express.slice(found.index + found[0].length), words)]
    : [() => '', '>=', side(express, words)];
  return (get) => holds(left(get), sign, right(get));
}

function holds(left: Value, operator: string, right: Value): boolean {
  if (typeof left === 'string' && typeof right === 'string') return order(left, operator, right);
  if (left === undefined || right === undefined) return operator === '==' ? left === right : operator === '!=' && left !== right;
  return order(Number(left), operator, Number(right));
}

function order<T extends number | string>(left: T, operator: string, right: T): boolean {
  switch (operator) {
    case '>':
      return left > right;
    case '>=':
      return left >= right;
    case '<':
      return left < right;
    case '<=':
      return left <= right;
    case '==':
      return left === right;
    case '!=':
      return left !== right;
    default:
      return false;
  }
}

const arithmetic: readonly [sign: string, run: (a: number, b: number) => number][] = [
  ['-', (a, b) => a - b],
  ['+', (a, b) => a + b],
  ['/', (a, b) => a / b],
  ['*', (a, b) => a * b],
  ['%', (a, b) => a % b],
];

/** Reads a text with at most one sum: it is split at the first sign of `arithmetic` that occurs in it, and only the first two pieces count. */
function side(text: string, words: Words): Reading {
  const sum = arithmetic.find(([sign]) => text.includes(sign));
  if (!sum) return operand(text, words);
  const [a, b] = text.split(sum[0]).map((piece) => operand(piece, words)) as [Reading, Reading];
  return (get) => sum[1](numberOf(a(get)), numberOf(b(get)));
}

const numberOf = (value: Value): number => {
  if (value === undefined || value === '') return 0;
  return typeof value === 'string' ? Number.NaN : Number(value);
};

function operand(piece: string, words: Words): Reading {
  if (/[A-Za-z]/.test(piece)) {
    const word = words(piece);
    return (get) => get?.(piece) ?? word();
  }
  const number = /^\s*(\d+(?:\.\d*)?|\.\d+)/.exec(piece)?.[1];
  const value = number === undefined ? piece : Number(number);
  return () => value;
}
