/*
 * Places a camera over a map on the engine's canvas, with a screen of 1024 by 576, and compares
 * places on the map with places on the screen. Each test gets a new map and camera.
 */
import { beforeEach, expect, it } from 'vitest';
import { Camera } from './camera';
import { engine } from './engine';
import { Node } from './node';

let camera: Camera;
let map: Node;
engine.start();
beforeEach(() => {
  engine.canvas.removeAllChildren();
  map = engine.canvas.addChild(new Node('map').setContentSize(4000, 2000));
  camera = engine.canvas.addChild(new Node()).addComponent(Camera);
  camera.content = map;
});
const middle = { x: 512, y: 288 };

it('the camera shows its place in the middle of the screen, and stops at the edge of the map', () => {
  const shop = map.addChild(new Node()).setPosition(700, 100);
  camera.lookAt(700, 100);
  expect(shop.toWorld()).toEqual(middle);
  camera.bounds = { x: -2000, y: -1000, width: 4000, height: 2000 };
  camera.lookAt(9000, 0);
  // At zoom 1 the camera's x stops at 2000 - 512 = 1488, so the view starts at 976.
  expect(camera.view).toEqual({ x: 2000 - 1024, y: -288, width: 1024, height: 576 });
  camera.bounds = { x: 0, y: 0, width: 500, height: 4000 };
  camera.lookAt(9000, 1000);
  expect(camera.node.position).toEqual({ x: 250, y: 1000 });
});

it('the camera follows its node at the end of a frame', () => {
  camera.node.setPosition(50, 60);
  engine.frame(1 / 60);
  expect(camera.toContent(middle)).toEqual({ x: 50, y: 60 });
});

it('the camera zooms around the point between two fingers', () => {
  camera.lookAt(300, -200);
  const fixed = { x: 800, y: 100 };
  const under = camera.toContent(fixed);
  // From 1 to 0.5, `nearer` is 1 - 1 / 0.5 = -1: the camera backs away from the point (588, -388)
  // to (12, -12), and (588 - 12) * 0.5 + 512 is 800 again.
  camera.zoomTo(0.5, fixed);
  const now = camera.toScreen(under);
  expect({ x: now.x, y: now.y, scale: map.scale }).toEqual({ x: expect.closeTo(800), y: expect.closeTo(100), scale: 0.5 });
});
