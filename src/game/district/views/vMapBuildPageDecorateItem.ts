import { PageThingCell } from '@/world/building/pageCells';
import { game } from '@/zvframework/game';

/** An ornament in the drawer, with the number in the bag. */
export class vMapBuildPageDecorateItem extends PageThingCell {
  protected override lookOf(id: number): { name: string; icon: string } {
    return game.mgrMapBuild.getDecorateDbData(id)!;
  }
  protected override amountOf(id: number): number {
    return game.mgrBag.getItemAmount(id);
  }
}
