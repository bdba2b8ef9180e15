/*
 * Builds the scene in which the sale takes place and ties its people and racks to the controller.
 * `screen` is the fixed window of 1024 by 576; `root` is the much wider room that the camera moves
 * and zooms. The controller sits on `root` and gets its shelves, shoppers, role and boss assigned
 * here, so the dialog can start the sale once the scene is built. The dialog finds the two named
 * nodes as `nodeRoot` and `nodeCamera`.
 */
import { Camera } from '@/engine/camera';
import { Node } from '@/engine/node';
import { name, picture } from '@/kit/build';
import { type Piece, piece } from '@/kit/piece';
import { HouseMovingCameraFollow } from '@/world/stage/HouseMovingCameraFollow';
import { at, wallIn } from '@/world/stage/place';
import { BigFlashSaleController } from './BigFlashSaleController';
import { BigFlashSaleRoleController } from './BigFlashSaleRoleController';
import { ComBigFlashSaleBoss } from './ComBigFlashSaleBoss';
import { ComBigFlashSaleNpc } from './ComBigFlashSaleNpc';
import { ComBigFlashSaleShelves } from './ComBigFlashSaleShelves';
import { BOSS, DRAWN, FOOT, RACKS, ROOM, rackAt, SHOPPERS, ZOOM } from './places';

/**
 * Layer far below zero, so that the floor stays behind whatever stands in the room.
 */
const GROUND = -10_000;
/** Size of the store's picture, beyond which the camera doesn't go. */
const SEEN = { width: 2 * 1225 * DRAWN, height: 576 * DRAWN } as const;

/** The store with its six racks and all people. `nodeRoot` is the room, in whose units all places are measured. */
export const flashSaleStore: Piece<{ nodeRoot: Node; nodeCamera: Node }> = piece(() => {
  const screen = new Node().setContentSize(1024, 576);
  const root = screen.addChild(new Node('store')).setContentSize(SEEN.width, SEEN.height);
  wallIn(root, ROOM);
  // One picture serves both halves: for side -1 the negative `scaleX` mirrors it, centred at x =
  // -620 / 0.7, about -886.
  for (const side of [1, -1]) {
    const half = root.addChild(picture('game/flashsale/ground'), GROUND);
    half.scale = DRAWN;
    half.scaleX = side * DRAWN;
    half.setPosition(side * 620 * DRAWN, 0);
  }

  const sale = root.addComponent(BigFlashSaleController);
  // With six racks `rackAt` runs from -2.5 to 2.5 pitches, so the row is centred on x = 0.
  sale.shelves = Array.from({ length: RACKS }, (_, i) => at(root, rackAt(i), FOOT).addComponent(ComBigFlashSaleShelves));
  sale.npcs = Array.from({ length: SHOPPERS }, (_, i) => {
    // Ten shoppers stand 84 apart from x = -378 to 378, in three staggered depths, all above the
    // lower edge of `ROOM`.
    const npc = new ComBigFlashSaleNpc();
    // Shoppers come in by the door in the middle, all at once.
    return root.addChild(npc).setPosition((i - (SHOPPERS - 1) / 2) * 84, FOOT - 220 - (i % 3) * 40);
  });
  sale.bigFlashSaleRoleController = at(root, 0, FOOT - 190).addComponent(BigFlashSaleRoleController);
  sale.comBigFlashSaleBoss = root.addChild(new ComBigFlashSaleBoss()).setPosition(BOSS.x, BOSS.y);

  // The camera hangs on `screen`, outside the content that it shows.
  const eye = screen.addChild(new Node('camera'));
  const camera = eye.addComponent(Camera);
  camera.content = root;
  camera.zoomRatio = ZOOM;
  const follow = eye.addComponent(HouseMovingCameraFollow);
  follow.above = null;
  name(root, 'nodeRoot', root);
  name(eye, 'nodeCamera', eye);
  return screen;
});
