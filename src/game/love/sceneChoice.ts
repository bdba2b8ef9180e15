import { game } from '@/zvframework/game';
import type { ViewName } from '@/zvframework/view/view';

/** The first scene of each dream or journey. In the game most come only after the flood. */
const beginnings: readonly (readonly [text: string, view: ViewName, context: object])[] = [
  ['雨烟的日记', 'vLoveDiaryDialog', { bGuyuyan: true }],
  ['七月的日记', 'vLoveDiaryDialog', { bGuyuyan: false }],
  ['梦见雨烟', 'vLoveMemoryGuyuyan1Dialog', {}],
  ['梦见七月', 'vLoveMemoryQiyue1Dialog', {}],
  ['去找雨烟', 'vLoveGuyuyanBack1Dialog', {}],
  ['去找七月', 'vLoveQiyueBack1Dialog', {}],
  ['婷儿送花', 'vLoveMemoryTinger1Dialog', {}],
];

/** Lets testers choose a scene. */
export function debugShowScenePick(): void {
  const options = beginnings.map(([text, view, context]) => ({ text, value: () => game.mgrDirector.openDialog(view, context, true) }));
  game.mgrTip.showPicker('', options, (begin) => begin());
}
