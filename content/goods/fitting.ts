import { DRY } from './scenes/stage';

/**
 * What a line speaks of has to be so, whoever says it: nobody praises the sun in the rain, counts stars by day, expects what falls already, warms his
 * hands in summer, heats water in the morning, lets a bed in a ruin, boasts of fish while the river rises, or is glad about debts that are still open.
 */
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
 * What longer talks say about the moment, which may be any. `asks`: a condition that names one of these has looked. Without one it is better to say what
 * is true at any hour and in any weather: of rain that has been, only that it was the last one.
 */
const timely: readonly (readonly [said: RegExp, asks: RegExp])[] = [
  [/太阳(从|真|好|往西|暖)|是太阳。|对着太阳看|没有太阳/, /RAIN==0/],
  [/今天(又)?(没下雨|不下雨|阴天|晴天|有云|没有?云|下雨)|^.{0,5}没下雨[。呀]|那朵云[，！]/, /RAIN/],
  [/昨晚(的|那场|下|又下).{0,3}雨/, /(?!)/],
  [/大白天的|快收工|站了[五六七八九十]个钟头|^今天.{1,3}个人，/, /HOUR|DARK/],
];
/** Whether a text speaks of a moment for which its condition does not ask, as its author reads it. */
export function untimely(texts: readonly string[], condition = ''): string | undefined {
  const unasked = timely.filter(([, asks]) => !asks.test(condition));
  const wrong = texts.flatMap((text) => unasked.flatMap(([said]) => said.exec(text)?.[0] ?? []))[0];
  return wrong && `says “${wrong}” also when it is not so: ask for it in the condition, or choose words that are always true`;
}

/** The condition of a line, with all that it speaks of. */
export const fits = (content: string, condition = ''): string =>
  [condition.includes('||') ? `[${condition}]` : condition, ...fitting.filter(([said]) => said.test(content)).map(([, when]) => when)]
    .filter(Boolean)
    .join('&&');
