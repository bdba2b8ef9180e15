import { platform } from '@/engine/platform/platform';
import { game } from '@/zvframework/game';
import { ROLES, type RoleId } from '@/zvframework/record/recordKeys';
import { names } from './tellDays';
import type { HelpContext } from './views/vRecordHelpDialog';

/** Lives that the player was already asked about in this run. An open question comes again at the next start. */
const told = new Set<RoleId>();

/** Tells that the other life is fine, if there is one. */
function other(role: RoleId): string {
  const one = role === 1 ? 2 : 1;
  return game.mgrGameTimer.getDayOf(one) > 0 ? `${names[one]}的那页好好的。` : '';
}

/** Offers to continue a life that can't be read with the copy of its last morning. */
export function offerLostLives(): void {
  for (const role of ROLES) {
    const lost = told.has(role) ? null : game.mgrRecord.getLostLife(role);
    if (!lost) continue;
    told.add(role);
    const { day, item } = lost;
    const context: HelpContext =
      day > 0
        ? {
            says: '哎呀，茶水打翻了！',
            face: 'sad',
            words: `${names[role]}的那页泡花了，认不出字来。${other(role)}\n还好我每天早上都抄一份，抄到了第${day}天。`,
            way: { says: `从第${day}天接着过`, go: () => takeMorning(role) },
            other: { says: '先放着', go: () => {} },
          }
        : {
            says: '哎呀，茶水打翻了！',
            face: 'sad',
            words: `${names[role]}的那页泡花了，也没来得及抄。${other(role)}\n原来那页我没扔，收在柜子里。`,
            way: { says: '知道了', go: () => {} },
            other: { says: '带走原页', go: () => platform.offerFile(`${names[role]}.txt`, item) },
          };
    game.mgrDirector.openDialog('vRecordHelpDialog', context);
  }
}

function takeMorning(role: RoleId): void {
  game.mgrRecord.takeMorning(role);
  game.mgrDirector.enterScene('vHubScene');
}
