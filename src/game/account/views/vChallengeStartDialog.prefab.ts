/*
 * Lays out the window that states the three rules of the seven-day challenge above two buttons,
 * one to put it off and one to begin.
 */
import { windowDialog } from '@/kit/screens';
import { column, icon, mainButton, plainButton, row, say } from '@/kit/words';

/**
 * A sign of 40, a gap of 14 and text held to 380 take 434, which fits the window's 520.
 */
const rule = (sign: string, words: string) => row([icon(sign, 40), say(words, 'body', { width: 380 })], { gap: 14 });

export default windowDialog({ title: '七天挑战', keeper: { who: 'TalentMarket', says: '七天。想好再数。' }, width: 520, gap: 18 }, [
  column(
    [
      rule('coin', '口袋里五十块，从头开始过七天。谁都一样。'),
      rule('trophy', '第七天晚上九点，你有多少钱，成绩就是多少。'),
      rule('bed', '现在的生活原样放好，一样不少。挑战完，或者不想玩了，就回来。'),
    ],
    { gap: 12, items: 'start' },
  ),
  row([plainButton('buttonLater', '再想想', { width: 170, height: 56 }), mainButton('buttonBegin', '开始挑战', { width: 220, height: 56 })], {
    gap: 16,
  }),
]);
