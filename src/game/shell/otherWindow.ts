import { platform } from '@/engine/platform/platform';
import { Const } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import type { HelpContext } from './views/vRecordHelpDialog';

const ABOVE_ALL = Const.GLOBAL_ORDER_DIALOG + 1;
const speak = (context: HelpContext) => game.mgrDirector.openDialog('vRecordHelpDialog', { ...context, globalDialogzIndex: ABOVE_ALL });

/** Lets only one window play, because two would overwrite each other's saves. `begin` is called as soon as this window may play. */
export async function playHere(bTaken: boolean, begin: () => void): Promise<void> {
  const sit = () => platform.seat.take(moveOut).then(begin);
  if (!bTaken) return sit();
  speak({
    says: '咦，你不是在隔壁吗？',
    face: 'wow',
    words: '你在另一个窗口里正过着日子呢。一个人过不了两份，要搬到这边来吗？\n想留在那边，关掉这个窗口就好。',
    way: { says: '搬到这里', go: sit },
  });
}

/** Called when another window takes over: this is the last moment in which this one may save. */
function moveOut(): void {
  game.mgrDirector.enterScene('vHubScene');
  game.mgrRecord.forceRecord();
  game.mgrGameTimer.leaveRole();
  speak({
    says: '慢走啊，灯给你留着。',
    face: 'smile',
    words: '日子到另一个窗口里接着过了，这边先歇着。\n什么时候想回来，说一声就行。',
    way: { says: '搬回这里', go: moveBack },
  });
}
async function moveBack(): Promise<void> {
  await platform.seat.isTaken();
  await platform.seat.take(moveOut);
  game.mgrRecord.readAgain();
  game.mgrDirector.enterScene('vHubScene');
}
