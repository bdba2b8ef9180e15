import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { disaster } from '../disaster';
import { getFinishedNum } from '../rebuilding/buildings';
import { getCataclysmStage, isAterCataclysm, isCalm } from './stage';

/** Tells why the town looks as it does, when the game is opened; '' if it looks as usual. */
export function tellTown(): string {
  if (isAterCataclysm()) {
    const days = game.mgrGameTimer.getCurDayIndex() - disaster.flood.newStartDay;
    const done = getFinishedNum();
    const left = Object.keys(cfg.get_rebuilding_buildings_db_map()).length - done;
    return left > 0 ? `发过大水，${days > 0 ? `退了${days}天` : '刚退'}。修好${done}处，还有${left}处在泥里。` : '';
  }
  if (isCalm()) return '';
  return ['', '全镇都在做同一个梦，梦里有水。', '永河在涨水，大家都往高处搬。'][getCataclysmStage()] ?? '';
}
