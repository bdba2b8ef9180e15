import { expect, it } from 'vitest';
import { typeset } from './typeset';

it.each([
  ['女儿....呜呜呜', '女儿……呜呜呜'],
  ['......好吧', '……好吧'],
  ['你是...?', '你是……？'],
  ['早起吧, 5块一个!!', '早起吧，5块一个！！'],
  ['获得5,去看看', '获得5，去看看'],
  ['他想了想(没说话) ', '他想了想（没说话）'],
  // Numbers, times and Latin words keep their own signs.
  ['8:30开门, 1,200块(3/5)', '8:30开门，1,200块(3/5)'],
  ['Hello, world...', 'Hello, world...'],
])('%s', (text, set) => expect(typeset(text)).toBe(set));
