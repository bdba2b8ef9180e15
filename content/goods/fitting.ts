import { DRY } from './scenes/stage';

/** Conditions that a line needs because of its words. For example, a line about the sun is said only by day and without rain. */
export const fitting: (readonly [said: RegExp, when: string])[] = [
  [/太阳/, 'RAIN==0&&HOUR<18'],
  [/天黑了|星星没几颗/, 'DARK==1'],
  [/要下雨|是雨吧|不下雨|天晴|刚晒/, DRY],
  [/冷|暖手/, 'TEMP<15'],
  [/^热水/, 'HOUR>=17'],
  [/^住不住|^热水|^枕头|^三号房/, 'RUINED(6)==0'],
  [/不欠了|还清了/, 'OWES==0'],
  [/八斤|九斤|我吹|三两重/, 'RAIN==0&&[FLOODSTAGE!=2||CALM==1]'],
];
/**
 * Words in longer talks that are true only at some moments. `asks`: what the condition of such a talk must mention. Without it the author gets an
 * error message.
 */
const timely: readonly (readonly [said: RegExp, asks: RegExp])[] = [
  [/太阳(从|真|好|往西|暖)|是太阳。|对着太阳看|没有太阳/, /RAIN==0/],
  [/今天(又)?(没下雨|不下雨|阴天|晴天|有云|没有?云|下雨)|^.{0,5}没下雨[。呀]|那朵云[，！]/, /RAIN/],
  [/昨晚(的|那场|下|又下).{0,3}雨/, /(?!)/],
  [/大白天的|快收工|站了[五六七八九十]个钟头|^今天.{1,3}个人，/, /HOUR|DARK/],
];
/** Returns an error message if a text has words that are true only at some moments, but its condition doesn't check for them. */
export function untimely(texts: readonly string[], condition = ''): string | undefined {
  const unasked = timely.filter(([, asks]) => !asks.test(condition));
  const wrong = texts.flatMap((text) => unasked.flatMap(([said]) => said.exec(text)?.[0] ?? []))[0];
  return wrong && `says “${wrong}” also when it is not so: ask for it in the condition, or choose words that are always true`;
}

/** Returns the condition of a line, together with the conditions that its words need. */
export const fits = (content: string, condition = ''): string =>
  [condition.includes('||') ? `[${condition}]` : condition, ...fitting.filter(([said]) => said.test(content)).map(([, when]) => when)]
    .filter(Boolean)
    .join('&&');
