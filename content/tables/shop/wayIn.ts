/*
 * Gives the small shops their doors, their greetings and the choices offered there. A place is
 * known by its number: answers tie it to a building, and talk gives it lines and the keys of its
 * offers. For milk tea the path runs from 211 to the key 'milkTea' and on to counter(9), which
 * opens the dialog.
 */
import { house, restaurant } from '#content/goods/answering';
import { opens } from '#content/goods/opens';
import { wayIn } from '#content/wayIn';
import type { Effect } from '@/game/options/rows';

/**
 * The counters share one dialog, and only the type tells them apart: 9 for milk tea, 13 for
 * pastry.
 */
const counter = (type: number): Effect[] => [opens('vGeneralShopDialog', { type })];
const [MILK_TEA, PASTRY, BOOKS, PENS, FLOWERS, JEWELS] = [211, 212, 213, 214, 215, 150];

// Doors of the small shops.
export default wayIn({
  answers: [
    restaurant(MILK_TEA, 'BuildingMilkTea'),
    restaurant(PASTRY, 'BuildingPastry'),
    house(BOOKS, 'BuildingBookshop'),
    house(PENS, 'BuildingStationery'),
    house(FLOWERS, 'BuildingFlowerShop'),
  ],
  offers: {
    milkTea: { id: 504003010, name: '点一杯', effects: counter(9) },
    pastry: { id: 504003020, name: '挑块点心', effects: counter(13) },
    pens: { id: 504003030, name: '看看文具', effects: counter(23) },
    books: { id: 504003040, name: '旧书和观星镜', effects: counter(24) },
    jewelry: { id: 504003050, name: '看看柜台', effects: counter(25) },
  },
  talk: [
    [MILK_TEA, '', ['奶茶铺。排队的人都说自己是替别人买的。', '吸管插下去，啵的一声，今天就算过完一半。'], ['milkTea']],
    [PASTRY, '', ['糕点铺。刚出炉的归鼻子，放凉的归嘴。', '玻璃上贴着：请勿靠近闻。字都快被闻没了。'], ['pastry']],
    [BOOKS, '', ['书店。旧书挨着旧书，谁也不嫌谁黄。', '门铃响得很轻，怕吵醒第三排。'], ['books']],
    [PENS, '', ['文具店。放学以前，这里是全城最安静的地方。', '溜溜球挂在门口，风一吹，自己练。'], ['pens']],
    [FLOWERS, '', ['花店。每一枝都以为自己会被送给心上人。', '门口的水桶里插着向日葵，都看着你。'], ['flowers']],
    [JEWELS, '', [], ['jewelry']],
  ],
});
