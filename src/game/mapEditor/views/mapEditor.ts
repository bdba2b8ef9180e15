/*
 * Puts together the editor's screen and handles its touches and buttons. A root that can be
 * dragged and scaled carries the ground, the grid and the map; components on the map load its
 * elements, save them and work out the walkable ground. The importer hands each new element to
 * `dress`, which gives it a look and a touch handler. The chosen element is shared by dragging,
 * copying, removing and the panel, so it is changed through `choose`, which keeps its colour and
 * the panel in step.
 */
import type { Rect } from '@/engine/geometry';
import { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { picture, words } from '@/kit/build';
import { color } from '@/kit/style';
import { mapPicturePath } from '@/world/actors/MapPicture';
import { MapGround } from '@/world/control/MapGround';
import { getNameId } from '@/world/mapLayers';
import { DebugMouseControlNode } from '@/zvframework/debug/DebugMouseControlNode';
import { game } from '@/zvframework/game';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { scene } from '@/zvframework/view/view';
import { DebugGrid } from '../DebugGrid';
import { LoadMapEditorExport } from '../LoadMapEditorExport';
import { LoadMapEditorImport } from '../LoadMapEditorImport';
import { MapElement } from '../layers';
import { MapPretreatment, MapPretreatment2 } from '../MapPretreatment';
import type prefab from './mapEditor.prefab';
import type { vEditorNodeController } from './vEditorNodeController';

const MARK = 22;
/**
 * Least width and height of an element's touch area, so that small pictures can still be hit.
 */
const FINGER = 44;
/** Width and height of the city, and the step of its grid. */
const GRID = [14_400, 9800, 500] as const;
/** The first view: the town's square. */
const START = { x: 700, y: 200 };

/** Scale at which the whole city fits on the screen. */
const WHOLE = 0.07;

/**
 * The editor for the city's map. Saved changes go into the next build. With `bHandleAngle` in its context it writes the map's own files: true with
 * the walkable ground, which takes a minute; false without it.
 */
export class mapEditor extends scene<typeof prefab, { bHandleAngle?: boolean }>() {
  readonly root = new DebugMouseControlNode();
  private readonly map = new Node('map');
  private readonly ground = new MapGround('ground');
  private chosen: MapElement | null = null;
  private panel!: vEditorNodeController;
  private importer!: LoadMapEditorImport;
  private ways!: MapPretreatment2;

  override onResourceLoaded(): void {
    this.nodeStage.addChild(this.root).setPosition(START.x, START.y);
    this.root.addChild(this.ground);
    this.root.addChild(new DebugGrid(...GRID));
    this.root.addChild(this.map);
    this.panel = game.mgrDirector.createView('vEditorNodeController') as vEditorNodeController;
    this.panel.edit(null);
    this.nodePanelPlace.addChild(this.panel);
    this.importer = this.map.addComponent(LoadMapEditorImport);
    this.importer.build = (element) => this.dress(element);
    // The importer reads the flag in its next `update`, so `done` can still be set in `pretreat`
    // below.
    this.importer.bImport = true;
    this.map.addComponent(LoadMapEditorExport);
    this.ways = this.map.addComponent(MapPretreatment2);
    if (this.context.bHandleAngle !== undefined) this.pretreat(this.context.bHandleAngle);
    registerTouchHandler(this.root, (touch) => {
      // The ways tool expects coordinates of the map, whatever the root's position and scale.
      if (touch.isClick()) this.ways.tap(this.map.toLocal(touch.getLocation()));
      else if (touch.bMove) this.drag(touch);
    });
  }

  private pretreat(bHandleAngle: boolean): void {
    // `begin` stores its tool under one global name, so the order matters: `ways` comes last and
    // stays there.
    const tools = [this.map.addComponent(MapPretreatment), this.ways];
    MapPretreatment.bHandleAngle = bHandleAngle;
    // The subclass has a static field of its own, so setting the flag on the base class alone
    // would not reach it.
    MapPretreatment2.bHandleAngle = bHandleAngle;
    this.root.setPosition(0, 0);
    this.root.scale = WHOLE;
    // The tools need the loaded names to notice deleted elements later, so they begin only after
    // the import.
    this.importer.done = () => {
      for (const tool of tools) tool.begin(this.importer.nodeInfos);
    };
  }

  override update(): void {
    this.ground.show(this.seen);
  }
  /**
   * The part of the map on the screen, in map units. The root's position is measured from the
   * middle of the screen: at (700, 200), scale 1 and a size of 1024 by 576, the left edge is -700
   * - 512 = -1212 and the bottom -200 - 288 = -488.
   */
  private get seen(): Rect {
    const { width, height } = game.mgrDirector.size;
    const { x, y, scale } = this.root;
    return { x: (-x - width / 2) / scale, y: (-y - height / 2) / scale, width: width / scale, height: height / scale };
  }
  private drag(touch: Touch): void {
    this.root.setPosition(this.root.x + touch.getDeltaX(), this.root.y + touch.getDeltaY());
  }

  /** Gives an element its picture from the map, or a mark with its name. */
  private dress(element: MapElement): void {
    const path = element.prefabName && mapPicturePath(getNameId(element.name));
    if (path) {
      const drawn = element.addChild(picture(path));
      // The picture stands on the element's position, which is thus the middle of its foot.
      drawn.setAnchorPoint(0.5, 0);
      element.setContentSize(Math.max(FINGER, drawn.width), Math.max(FINGER, drawn.height));
    } else {
      element.setContentSize(FINGER, FINGER);
      element.addChild(picture('2d/ui/kit/badge', { width: MARK, height: MARK }));
      element
        .addChild(words(element.name, 'note', { size: 14, color: color.white, outline: { color: color.ink, width: 2 } }).node)
        .setPosition(0, MARK);
    }
    element.setAnchorPoint(0.5, path ? 0 : 0.5);
    registerTouchHandler(element, (touch) => {
      // Dragging moves an element only if it was chosen before; otherwise the view moves, so that
      // elements are not shifted by accident. The finger's way is divided by the scale: at 0.5, 10
      // on the screen are 20 on the map.
      if (touch.isClick()) this.choose(element);
      else if (touch.bMove && this.chosen === element)
        this.panel.place(element.x + touch.getDeltaX() / this.root.scale, element.y + touch.getDeltaY() / this.root.scale);
      else if (touch.bMove) this.drag(touch);
    });
  }

  choose(element: MapElement | null): void {
    // An import may have destroyed the chosen element in the meantime.
    if (this.chosen?.isValid) this.chosen.color = color.white;
    this.chosen = element;
    if (element) element.color = color.sun;
    this.panel.edit(element);
  }

  onTouchButtonSave(): void {
    this.map.getComponent(LoadMapEditorExport)!.save();
  }
  onTouchButtonImport(): void {
    this.choose(null);
    this.importer.bImport = true;
  }
  onTouchButtonRemove(): void {
    if (!this.chosen) return;
    const gone = this.chosen;
    // The choice is dropped first, so that the panel no longer edits the element when it is
    // destroyed.
    this.choose(null);
    gone.destroy();
  }
  /** Copies the chosen element. Only elements with a picture can be copied. */
  onTouchButtonCopy(): void {
    if (!this.chosen?.prefabName) return;
    const { prefabName, parent, x, y } = this.chosen;
    // Only names with the same prefab count. With numbers 1, 2 and 5 in the layer the copy gets 6;
    // gaps are not filled.
    const numbers = parent!.children.map(({ name }) => getNameId(name)).flatMap(({ name, id }) => (name === prefabName ? [id] : []));
    const copy = new MapElement(`${prefabName}_${Math.max(...numbers) + 1}`, prefabName);
    copy.setPosition(x + 60, y);
    this.dress(copy);
    parent!.addChild(copy);
    this.choose(copy);
  }
  /** Works out the walkable ground in view. */
  onTouchButtonWays(): void {
    // The button switches. While the ground is still being worked out, a tap stops the work.
    if (this.ways.bShown) this.ways.clear();
    else this.ways.trianglation(this.seen);
  }
  onTouchButtonPicture(): void {
    this.addChild(game.mgrDirector.createView('vEditorSaveImg', { target: this.root }));
  }
}
