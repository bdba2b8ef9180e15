/*
 * Builds three talks at home from the ids in `MORNING` and hands the finished list on to
 * `inPerson`, so that both exports rest on the same lines.
 */
import { chat } from './chat';
import { inPerson } from './inPerson';

/** Whispered talks after a night in one room with the whole family. */
export const MORNING = { soup: 413_206_010, sock: 413_206_020, sister: 413_206_030 } as const;

/**
 * A turn's second array, where present, holds two lines worded as the player's answers.
 */
export const morningChats = [
  ...chat(MORNING.soup, 'mother', [
    ['醒了没？别出声，你爸刚睡着。'],
    ['锅里有粥。勺子在你枕头边上，昨晚找了半天，是你拿着睡的。', ['妈，你小点声', '梦里在喝粥']],
    ['我这是气声。你爸听得见锅响，听不见气声。'],
  ]),
  ...chat(MORNING.sock, 'mother', [
    ['你左脚的袜子破了，我补好了。'],
    ['右脚的也补了。没破，怕它们不一样高。', ['谢谢妈', '你几点睡的？']],
    ['快去上工。路上别跑，线还没认熟你的脚。'],
  ]),
  ...chat(MORNING.sister, 'sister', [
    ['哥，我算过了。咱们屋四个人，一晚上翻身六十一次。'],
    ['爸三十，妈十二，你十八。', ['那你呢？', '加起来是六十']],
    ['我一次。为了记账，一直没睡。'],
  ]),
];
export const morningTalks = inPerson(morningChats, 'home');
