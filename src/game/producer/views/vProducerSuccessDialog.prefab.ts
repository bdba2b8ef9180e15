/*
 * Stacks a meeting with the boss, the job title, the budget with its question button, and the
 * confirm button in one panel. The title, budget and level list are named labels without text
 * here, to be filled at run time.
 */
import { meeting } from '@/kit/people';
import { sign } from '@/kit/screens';
import { area, group, mainButton, panel, plainButton, row, say, text } from '@/kit/words';

/**
 * Shared by the outer area and the panel so that they coincide. Half the height, 215, puts the
 * sign on the panel's top edge.
 */
const sheet = { width: 560, height: 430 } as const;

/** Welcomes the player to the studio. The list at its side names all levels. */
export default area(sheet, [
  panel(
    [
      meeting('boss', { who: 'GameBoss', at: 'office', says: '欢迎！八楼在三楼。', face: 'happy' }, { width: 520, height: 190 }, []),
      row([say('职位', 'title'), text('labelTitle', 'name')], { gap: 16 }),
      row([say('预算', 'title'), text('labelBaseFunds', 'bigNumber'), plainButton('buttonQuestion', '?', { width: 44, height: 44 })], { gap: 16 }),
      mainButton('buttonSure', '确 定', { width: 200, height: 56 }),
    ],
    { ...sheet, x: 0, y: 0, gap: 12, padding: { top: 38, bottom: 18 } },
  ),
  sign('恭喜入职', { x: 0, y: sheet.height / 2 }),
  group('nodeInfo', panel([text('labelInfo', 'label', { lineHeight: 28 })], { padding: 14 }), { x: 0, y: 0 }),
]);
