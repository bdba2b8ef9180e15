import { cfg } from '@/cfg';
import { phoneAppView } from '@/kit/phoneApp';
import { game } from '@/zvframework/game';
import { entriesOf, MY_LIVE } from '../entries';
import type { vLiveStreamingAnchorItem } from './vLiveStreamingAnchorItem';
import type prefab from './vPhoneLiveStreaming.prefab';

/** The step of 阿绫's story with which he may go on air himself. */
const ON_AIR_TASK = 10_006_500;
/** How far it has to be. */
const FINISHED = 3;

/** The anchors in town and their hours. */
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
