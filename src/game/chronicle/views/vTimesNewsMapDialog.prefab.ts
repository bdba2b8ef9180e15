/*
 * Lays out the map seen from the bell tower, with its title, a text panel and one invisible button
 * for each name in the two lists. vTimesNewsMapDialog walks through the same lists to find the
 * buttons by their names and to put them in place, so a name added here gets a button and its
 * handling together. Until the view has run, the buttons have no position of their own.
 */
import { Node } from '@/engine/node';
import { name } from '@/kit/build';
import { type Piece, piece } from '@/kit/piece';
import { area, backButton, bubble, group, image, say, spot, text } from '@/kit/words';
import { ScleableButton } from '@/zvframework/component/ScleableButton';

/** Houses and people on the map that the player can tap. */
export const buildings =
  `AgriculturalCenter Bank BuildingParkBig CarRent ConstrabutionSite ConvenienceCenter DrivingSchool FurnitureShop Hospital InternetBar JewelryShop
MaterialsFactory MoveHouseCompany NewPlace NightMarket Park ProcessingPlant Qingshuiyuan Qishe RanchBreed RanchPlace Rentedhouse Repair RestaurantChina RestaurantWest
School SecurityCompany Subway Subway2 SuperMarket TalentMarket TrainStation Warehouse Wenyou XingHuo Yangguang YongxingXiaoqu ZhongLou clothes jianbaoge linic`.split(
    /\s+/,
  );
/**
 * Written without the prefix NPC, which is added for the button's field and again in the view.
 */
export const people = 'Fugui Hotel HouseAgent Maimaiti Massage Recycle Store Toilet xiaolan xiaosheng'.split(' ');

/** An invisible button over a house of the map. The view puts it in its place. */
const placeButton = (field: string): Piece =>
  piece<{}>(() => {
    // Nothing is drawn on this node; its size alone makes the area for taps.
    const node = new Node(field).setContentSize(84, 84);
    // The field holds the button component and not the node, so the view reaches the node through
    // it. As the field's name is put together at run time, the type of the piece is empty and
    // doesn't list it.
    return name(node, field, node.addComponent(ScleableButton));
  });

export default area({ width: 1024, height: 576 }, [
  group(
    'nodeRoot',
    area({}, [
      image('spriteBg1', { width: 0, height: 0 }, { x: 0, y: 0 }),
      image('spriteBg2', { width: 0, height: 0 }, { x: 0, y: 0 }),
      group(
        'nodeMapBulid',
        area({}, [...buildings.map((one) => placeButton(`buttonBuilding${one}`)), ...people.map((one) => placeButton(`buttonNPC${one}`))]),
      ),
      spot('nodeChosen'),
    ]),
  ),
  bubble('plate', [say('从钟楼看永兴', 'heading', { size: 24 })], {
    width: 230,
    height: 44,
    padding: { left: 10, right: 10, top: 4, bottom: 8 },
    x: 0,
    y: 254,
  }),
  group(
    'nodePlace',
    bubble('panelSmall', [text('labelPlace', 'name'), text('labelDesc', 'label', { width: 430, textAlign: 'center' })], {
      gap: 2,
      padding: { left: 20, right: 20, top: 10, bottom: 14 },
    }),
    {
      x: 0,
      y: -226,
      anchor: 'LB',
      hidden: true,
    },
  ),
  backButton('buttonMapClose', { x: -468, y: 250, anchor: 'LLT' }),
]);
