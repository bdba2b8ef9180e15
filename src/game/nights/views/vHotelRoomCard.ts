import { eye } from '@/engine/text/legible';
import { placeBehind } from '@/kit/people';
import { takeTime } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import { view } from '@/zvframework/view/view';
import { whyNoRoom } from '../dry';
import { showRest } from '../rest';
import { hotelLook } from '../roomLooks';
import type prefab from './vHotelRoomCard.prefab';

/** Size of the texts about a room's gains on a small screen. */
const LARGE = { fontSize: 21, lineHeight: 27 } as const;
const names = ['大通铺', '标准间', '大床房', '大套房'];

/** A grade of room, with its price or the mark of the booking. */
export class vHotelRoomCard extends view<typeof prefab, { grade: number; fOnBooked(): void }>() {
  override onResourceLoaded(): void {
    const { grade } = this.context;
    this.nodeRoom.addChild(placeBehind(`${hotelLook.scenes[grade - 1]}Day`, 160, 96));
    this.labelName.string = names[grade - 1]!;
    this.labelDesc.string = game.mgrHotel.getHotelDesc(grade) ?? '';
    // On a small screen the gains get the space of the description.
    const bSmall = eye.wants > 0;
    this.labelDesc.node.active = !bSmall;
    if (bSmall) for (const gain of [this.labelFeel, this.labelFull, this.labelHealth]) gain.set(LARGE);
    showRest(this, hotelLook, grade);
    const booked = game.mgrHotel.getTodaySelectType();
    const { getBookingPrice, getTodayPriceByType } = game.mgrHotel;
    // For a room that is paid, its full price; for a better one, the price left to pay.
    const price = booked >= grade ? getTodayPriceByType(grade) : getBookingPrice(grade);
    const says = booked === grade ? '已付' : booked && booked < grade ? '加' : '';
    this.labelPrice.string = price ? `${says}${price}` : `免费，明晚${game.mgrHotel.usualPrice}`;
    const refused = whyNoRoom(game.mgrHotel.getBookingPrice(grade));
    this.labelBook.string = refused || (booked ? '换这间' : '订房');
    this.buttonBook.node.opacity = refused ? 140 : 255;
    this.nodeBooked.active = booked === grade;
    this.buttonBook.node.active = !booked || booked < grade;
  }
  onTouchButtonBook(): void {
    const { grade, fOnBooked } = this.context;
    const price = game.mgrHotel.getBookingPrice(grade);
    const book = () => {
      if (game.mgrHotel.book(grade)) fOnBooked();
    };
    if (whyNoRoom(price)) book();
    else takeTime({ minutes: 0, price, bBed: true }, book);
  }
}
