import { cfg } from '@/cfg';
import type { Label } from '@/engine/label';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { view } from '@/zvframework/view/view';
import type prefab from './vStatisticsInfo.prefab';

const LINES = 8;
type Counter = 'openedViewCount' | 'triggeredVideoCount' | 'stageStartCount' | 'stageEndCount' | 'itemChangeCount';

/** Running statistics for testers, above all scenes. Changes nothing in the game. */
export class vStatisticsInfo extends view<typeof prefab>() {
  openedViewCount = 0;
  triggeredVideoCount = 0;
  stageStartCount = 0;
  stageEndCount = 0;
  itemChangeCount = 0;

  override onResourceLoaded(): void {
    const opened = ({ viewName }: { viewName: string }) => {
      this.note(this.labelViewName, 'openedViewCount', viewName);
      this.showCurrViewPointContent(viewName);
    };
    MsgHandler.registerListeners(this, {
      MSG_WARP_SCENE_COMPLETED: opened,
      MSG_DIALOG_ONLOAD: opened,
      MSG_VIDEO_AD_EVENT_START: ({ adEventId }) => {
        if (adEventId) this.note(this.labelTriggerVideoAd, 'triggeredVideoCount', cfg.get_ad_event_db(adEventId)?.adTag || adEventId);
      },
      MSG_STATIS_STAGE_START: ([, point]: unknown[]) => this.note(this.labelTriggerPointTimeStart, 'stageStartCount', String(point)),
      MSG_STATIS_STAGE_END: ([, point]: unknown[]) => this.note(this.labelTriggerPointTimeOver, 'stageEndCount', String(point)),
      MSG_STATIS_ITEM: ([, itemId, gain, amount, point]: string[]) => {
        const desc = Object.values(cfg.get_item_change_point_event_db_map()).find(({ pointEventId }) => pointEventId === point)?.desc ?? point;
        this.note(this.labelTriggerPointItem, 'itemChangeCount', `${itemId} ${gain === '0' ? '-' : '+'}${amount} ${desc}`);
      },
    });
  }

  private note(label: Label, counter: Counter, what: string): void {
    this[counter]++;
    this.cutAndMerge(label, `${this[counter]}-${what}`, LINES);
  }
  /** Adds a line below the others, and drops the oldest if there are more than `limit`. */
  cutAndMerge(label: Label, line: string, limit: number): void {
    const kept = label.string ? label.string.split('\n').slice(1 - limit) : [];
    label.string = [...kept, line].join('\n');
  }

  showCurrViewPointContent(viewName: string): void {
    const events = Object.values(cfg.get_ad_event_db_map()).filter(({ id, offeredIn = [] }) => id.includes(viewName) || offeredIn.includes(viewName));
    const tagsOf = (kind: string) => events.filter(({ id }) => id.startsWith(`${kind}_`)).map(({ id, adTag }) => `${adTag || id}\n`);
    const buttons = Object.values(cfg.get_ui_button_click_point_event_db_map())
      .flatMap(({ groups }) => groups.flat())
      .filter((button) => button.viewName === viewName || button.parentViewName === viewName)
      .map(({ selfPointEventId }) => `${selfPointEventId}\n`);
    const parts = [
      ['video', tagsOf('video')],
      ['int', tagsOf('int')],
      ['banner', tagsOf('banner')],
      ['button', buttons],
    ] as const;
    const told = parts.filter(([, tags]) => tags.length > 0).map(([title, tags]) => `${title}\n${tags.join('')}`);
    this.labelCurrViewPoints.string = `当前界面打点\n${told.join('\n')}`;
  }
}
