import type { ExpressGameCtl } from '@/game/express/floor/ExpressGameCtl';
import { ExpressNpcType } from '@/game/express/kinds';
import type { ExpressNpc1 } from '@/game/express/people/ExpressNpc1';
import type { ExpressNpc2 } from '@/game/express/people/ExpressNpc2';
import type { ExpressNpc99 } from '@/game/express/people/ExpressNpc99';
import type { ExpressNpcBase } from '@/game/express/people/ExpressNpcBase';
import type { ExpressNpcTalks } from '@/game/express/people/ExpressNpcTalks';
import type { Play } from '@/headless';
import type { DialogBase } from '@/zvframework/view/DialogBase';

/** Seconds between two taps, with a look at the shelf in between. */
const SECONDS_BETWEEN_TAPS = 0.9;
const FRAME = 1 / 15;
/** Seconds of a shift. */
const SHIFT = 225;
/** One question in this many is answered wrong. */
const QUESTIONS_A_MISTAKE = 7;
const bills: readonly number[] = [ExpressNpcType.takeAndCode, ExpressNpcType.takeWrong];

/** A steady clerk at the parcel station: serves the least patient customer first, and fills the shelves when three places are empty. */
export class StationClerk {
  private thinks = 0;
  private questions = 0;

  constructor(private readonly station: ExpressGameCtl) {}

  work(dt: number): void {
    this.thinks -= dt;
    if (this.thinks <= 0 && this.act()) this.thinks = SECONDS_BETWEEN_TAPS;
  }

  private act(): boolean {
    const { station } = this;
    const { shelves, machine, recycle } = station;
    if (station.isCockroachRuning()) {
      station.clickSpecialCockroach();
      return true;
    }
    const customers = [...station.getNpcs().values()].filter(({ bLeaveing }) => !bLeaveing);
    const served = customers.find((npc) => npc.typeId === ExpressNpcType.take && (npc as ExpressNpc1).bTakeByRole && !npc.isTakeAllGoods());
    if (served) {
      station.clickShelves(served.getCurGoodsNeed()!);
      return true;
    }
    if (machine.doClickRepair()) return true;
    const patience = (npc: ExpressNpcBase) => npc.getAIData<number>('waitTimeCur') ?? 99;
    const waits = (npc: ExpressNpcBase) => npc.isCircleShowIng() && !(npc as ExpressNpc2).bReleased;
    const next = customers.filter(waits).sort((a, b) => patience(a) - patience(b))[0];
    if (next) {
      this.attend(next);
      return true;
    }
    if (shelves.canSupply() && shelves.getEmptyCanUseGrids().length >= 3) {
      shelves.supply();
      return true;
    }
    const paper = recycle.getRandomRubbishNode();
    return paper !== undefined && recycle.staffTakeRubbish(paper);
  }

  private attend(npc: ExpressNpcBase): void {
    if (npc.typeId === ExpressNpcType.take) {
      npc.clickNpcCircle();
      return;
    }
    if (npc.typeId === ExpressNpcType.recycle) {
      (npc as ExpressNpc99).doClickRecycle();
      return;
    }
    const right = ++this.questions % QUESTIONS_A_MISTAKE !== 0;
    if (bills.includes(npc.typeId)) {
      if ((npc.typeId === ExpressNpcType.takeAndCode) === right) (npc as ExpressNpc2).doRelease();
      else (npc as ExpressNpc2).doRefuse();
    } else if (right) (npc as ExpressNpcTalks).doSuc();
    else (npc as ExpressNpcTalks).doFail();
  }
}

/** Plays a shift at the parcel station, with everything that is unlocked there, and returns the 元 earned an hour. */
export async function keepStation(play: Play): Promise<number> {
  await play.open('vExpressGameDialog');
  const { gameCtl } = play.view('vExpressGameDialog');
  const clerk = new StationClerk(gameCtl);
  const start = play.game.mgrGameTimer.getHour();
  for (let time = 0; time < SHIFT; time += FRAME) {
    clerk.work(FRAME);
    await play.live({ seconds: FRAME });
    // Closes all notices without reading them.
    for (const name of play.dialogs().slice(1)) (Reflect.get(globalThis, name) as DialogBase | undefined)?.closeDialog(true);
  }
  return gameCtl.getGoldNumber() / (play.game.mgrGameTimer.getHour() - start);
}
