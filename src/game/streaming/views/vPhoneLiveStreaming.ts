import { cfg } from '@/cfg';
import { phoneAppView } from '@/kit/phoneApp';
import { game } from '@/zvframework/game';
import { entriesOf, MY_LIVE } from '../entries';
import type { vLiveStreamingAnchorItem } from './vLiveStreamingAnchorItem';
import type prefab from './vPhoneLiveStreaming.prefab';

/** Task of 阿绫's story from which on the player can stream, too. */
const ON_AIR_TASK = 10_006_500;
/** State of that task when it is finished. */
const FINISHED = 3;

/** The phone app with all anchors and their hours. */
export class vPhoneLiveStreaming extends phoneAppView<typeof prefab>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeList.setCells('vLiveStreamingAnchorItem', (cell: vLiveStreamingAnchorItem, entryId: number) => {
      cell.context.fIntToLiveStreaming = (id) => this.onClickLiveSreaming(id);
      cell.fillData(entryId);
    });
    this.fill();
  }
  /** Fills the list again, because streams begin and end meanwhile. */
  override doShow(): void {
    game.mgrLiveStreaming.tellOfLing();
    this.fill();
  }
  private fill(): void {
    const bMine = game.mgrPlot.getTaskState(ON_AIR_TASK) >= FINISHED;
    const anchorIds = Object.values(cfg.get_live_streaming_anchor_db_map()).map(({ id }) => id);
    this.nodeList.setDatas(entriesOf(anchorIds, bMine));
  }
  onClickLiveSreaming(entryId: number): void {
    if (entryId === MY_LIVE) game.mgrDirector.openDialog('vOutdoorLivePrepareDialog');
    else game.mgrLiveStreaming.openDialog(entryId);
    this.context.dialogRef.closeDialog(true);
  }
}
