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
/** The condition of a line, with all that it speaks of. */
export const fits = (content: string, condition = ''): string =>
  [condition.includes('||') ? `[${condition}]` : condition, ...fitting.filter(([said]) => said.test(content)).map(([, when]) => when)]
    .filter(Boolean)
    .join('&&');
