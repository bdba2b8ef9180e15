/** What an identifier, a number or a piece of text comes to. Nothing: nobody knows it. */
export type Value = number | string | boolean | undefined;
export type Getter = (identifier: string) => Value | null;

/** A condition as a tree. A leaf is one comparison. */
export type Condition = { logic: '||' | '&&'; left: Condition; right: Condition } | { express: string };

/** Stands for a bracket group while the text round it is cut; no table holds such signs. */
const HOLDER = /\uE000(\d+)\uE001/g;

/** "||" binds weaker than "&&", square brackets group. A group may not hold another one. */
export function parse(text: string): Condition {
  const groups: string[] = [];
  const flat = text.replace(/\[([^\]]+)\]/g, (_, group: string) => `\uE000${groups.push(group) - 1}\uE001`);
  const logic = flat.includes('||') ? '||' : flat.includes('&&') ? '&&' : null;
  const putBack = (part: string, bracketed: boolean) =>
    part.replace(HOLDER, (_, index: string) => (bracketed ? `[${groups[Number(index)]}]` : groups[Number(index)]!));
  if (!logic) {
    const express = putBack(flat, false);
    // Brackets round the whole text change nothing.
    return groups.length > 0 && /\|\||&&/.test(express) ? parse(express) : { express };
  }
  const at = flat.indexOf(logic);
  const [left, right] = [flat.slice(0, at), flat.slice(at + logic.length)].map((side) => parse(putBack(side, /\|\||&&/.test(side))));
  return { logic, left: left!, right: right! };
}

/** Both sides are always looked at. */
export function evaluate(node: Condition, get: Getter): boolean {
  if ('express' in node) return compare(node.express, get);
  const left = evaluate(node.left, get);
  const right = evaluate(node.right, get);
  return node.logic === '||' ? left || right : left && right;
}

function compare(express: string, get: Getter): boolean {
  const found = /[><=!]=?/.exec(express);
  // A bare value is asked to be 0 at most.
  if (!found) return holds('', '>=', side(express, get));
  const left = side(express.slice(0, found.index), get);
  return holds(left, found[0], side(express.slice(found.index + found[0].length), get));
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

/** One sum at most: the first of the signs above that stands anywhere in the text, between its first two pieces. */
function side(text: string, get: Getter): Value {
  const sum = arithmetic.find(([sign]) => text.includes(sign));
  if (!sum) return operand(text, get);
  const [a, b] = text.split(sum[0]).map((piece) => operand(piece, get));
  return sum[1](numberOf(a), numberOf(b));
}

const numberOf = (value: Value): number => {
  if (value === undefined || value === '') return 0;
  return typeof value === 'string' ? Number.NaN : Number(value);
};

function operand(piece: string, get: Getter): Value {
  if (/[A-Za-z]/.test(piece)) return get(piece) ?? undefined;
  const number = /^\s*(\d+(?:\.\d*)?|\.\d+)/.exec(piece)?.[1];
  return number === undefined ? piece : Number(number);
}
