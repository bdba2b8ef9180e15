import { cfg } from '@/cfg';
import { phoneAppView } from '@/kit/phoneApp';
import { game } from '@/zvframework/game';
import type { vLiveStreamingAnchorItem } from './vLiveStreamingAnchorItem';
import type prefab from './vPhoneLiveStreaming.prefab';

/** The player's own stream, among those of the others. */
export const MY_LIVE = 999;
/** The step of 阿绫's story with which he may go on air himself, and how far it has to be. */
const [ON_AIR_TASK, FINISHED] = [10_006_500, 3];
const LEAST = 4;

/** Who streams in town, and when. */
export class vPhoneLiveStreaming extends phoneAppView<typeof prefab>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeList.setCells('vLiveStreamingAnchorItem', (cell: vLiveStreamingAnchorItem, entryId: number) => {
      cell.context.fIntToLiveStreaming = (id) => this.onClickLiveSreaming(id);
      cell.fillData(entryId);
    });
    this.fill();
  }
  /** Meanwhile somebody may have begun, or gone. */
  override doShow(): void {
    game.mgrLiveStreaming.tellOfLing();
    this.fill();
  }
  private fill(): void {
    const entries = Object.values(cfg.get_live_streaming_anchor_db_map()).map(({ id }) => id);
    if (cfg.get_plot_main_task_db(ON_AIR_TASK) && game.mgrPlot.getTaskState(ON_AIR_TASK) >= FINISHED) entries.push(MY_LIVE);
    // Numbers below 0 are places that are still free.
    while (entries.length < LEAST) entries.push(entries.length - 5);
    this.nodeList.setDatas(entries);
  }
  onClickLiveSreaming(entryId: number): void {
    if (entryId === MY_LIVE) game.mgrDirector.openDialog('vOutdoorLivePrepareDialog');
    else game.mgrLiveStreaming.openDialog(entryId);
    this.context.dialogRef.closeDialog(true);
  }
}
