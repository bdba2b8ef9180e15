import { roleWays } from '@/world/role/roleWays';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

/** So fast that the air draws lines. */
const windy: readonly number[] = [ItemConst.ITEM_ID_SKATE];

/** How one sits or stands on it, how quickly it goes, and what of it lies behind and before the rider. */
roleWays.add({
  name: 'vehicle',
  isOn: () => game.mgrGame.getCurVehicleId() !== 0,
  move: () => game.mgrGame.getCurVehicelData()?.roleMoveAnim,
  idle: () => game.mgrGame.getCurVehicelData()?.roleIdleAnim,
  speed: () => game.mgrGame.getCurVehicelData()?.speed ?? 160,
  companions: (which) => {
    const row = game.mgrGame.getCurVehicelData();
    if (!row) return [];
    const bMoves = which === 'move';
    const pace = bMoves ? row.playMoveAnimRatio : 1;
    return [
      { figure: 'vehicleBack', animation: bMoves ? row.backMoveAnim : row.backIdleAnim, zIndex: -1, pace },
      { figure: 'vehicleFront', animation: bMoves ? row.frontMoveAnim : row.frontIdleAnim, zIndex: 1, pace },
      { figure: 'cj_feng', animation: bMoves && windy.includes(row.itemId) ? 'idle2' : '', zIndex: -1 },
    ];
  },
});
