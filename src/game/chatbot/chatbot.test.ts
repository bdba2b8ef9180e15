import { beforeAll, beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';

const TOPIC = 1;
let play: Play;
const bot = () => play.game.mgrGPT;
/** Seconds in which a text is typed, and a little more. */
const typed = (text: string) => ([...text].length + 2) * 0.05;
const opening = () => play.table('gpt_question_direction_db')[TOPIC]!.originalDesc;
const question = (title: string) => Object.values(play.table('gpt_question_db')).find(({ questionTitle }) => questionTitle === title)!;

beforeAll(async () => {
  play = await newGame({ slot: 1 });
});
beforeEach(async () => {
  await play.closeAll();
  await play.open('vPhoneGPT');
  await play.tap(play.table('gpt_question_direction_db')[TOPIC]!.title);
});

it('the chatbot types its greeting, and answers a repeated question differently', async () => {
  await play.step(typed(opening()) - 0.6);
  expect(play.shows('buttonOption1')).toBe(false);
  await play.step(1);
  const says = [];
  // Questions are offered by chance, so the test goes on until this question has been answered twice.
  const { questionTitle, questionContent, answer, repeatAnswer, waitTime } = question('干到几点好');
  for (let round = 0; round < 2; round++) {
    for (let tries = 0; tries < 200 && !play.shows(`vPhoneGPT/${questionTitle}`); tries++) await play.tap('buttonChange');
    await play.tap(`vPhoneGPT/${questionTitle}`);
    await play.step(typed(questionContent) + waitTime + typed(answer) + 1);
    says.push(play.texts().includes(answer), play.texts().includes(repeatAnswer!));
  }
  expect(says).toEqual([true, false, true, true]);
});

it.each([
  { when: 'while it types', wait: 0.5 },
  { when: 'while it thinks', wait: 0 },
])('the chatbot says nothing more when the player leaves $when', async ({ wait }) => {
  await play.step(typed(opening()) + 0.5);
  await play.tap('vPhoneGPT/buttonOption1');
  const asked = Object.values(play.table('gpt_question_db')).find(({ questionContent }) =>
    play.texts().some((text) => text && questionContent.startsWith(text)),
  )!;
  await play.step(typed(asked.questionContent) - 0.3 + (wait ? asked.waitTime + wait : 0.1));
  await play.tap('vPhoneGPT/buttonBack');
  await play.tap('冷知识');
  await play.live({ seconds: 20 });
  expect(play.texts().some((text) => text && asked.answer.startsWith(text))).toBe(false);
  expect(bot().getShowQuestionCount(asked.id)).toBe(0);
});

it('an answer leads to the questions that follow it, or else to two random ones', () => {
  const followed = question('今天干什么');
  const next = bot().getNextQuestionIds(followed.id)!;
  expect([...next].sort()).toEqual([...followed.nextQuestionIds].sort());
  expect(bot().getNextQuestionIds(question('干到几点好').id)).toEqual([]);
  for (let i = 0; i < 50; i++) expect(new Set(bot().getRandomeTwoQuestions(TOPIC)).size).toBe(2);
});

it('each answer halves how often its question is offered', () => {
  bot().clearShowedQuestionInfo();
  const [first] = bot().getDiretionQuestionIds(TOPIC, 1)!;
  const share = () => Array.from({ length: 4000 }, () => bot().getRandomeTwoQuestions(TOPIC)[0]).filter((id) => id === first).length / 4000;
  expect(share()).toBeCloseTo(1 / 6, 1);
  bot().showQuestion(first!);
  bot().showQuestion(first!);
  expect(share()).toBeLessThan(0.08);
  bot().clearShowedQuestionInfo();
});
