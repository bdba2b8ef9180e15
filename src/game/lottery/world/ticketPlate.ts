import { picture } from '@/kit/build';
import { Decorate } from '@/world/actors/Decorate';
import { game } from '@/zvframework/game';

/** The sign for tickets between two windows of 有福杂货, while they may be sold. */
Decorate.hung.set('BuildingStore', (house) => {
  if (game.mgrLottery.isCopCloseLottery()) return;
  const plate = picture('map/ticketPlate');
  plate.name = 'art07';
  house.addChild(plate, 1).setPosition(37, 172);
});
