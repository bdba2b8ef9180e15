import type { Point } from '@/engine/geometry';
import type { MeshPolygon } from './MeshPolygon';

/** The navigation mesh as a file. Every reference is an index in one of its lists; −1 stands for none. */
export interface MeshFile {
  allPointDatas: Point[];
  allEdgeDatas: EdgeRecord[];
  allTriangleDatas: TriangleRecord[];
  /** The walkable polygons come first. */
  allPolygonDatas?: PolygonRecord[];
}

export interface EdgeRecord {
  START: number;
  END: number;
  LEFT_TRI: number;
  RIGHT_TRI: number;
}

export interface TriangleRecord {
  pointA: number;
  pointB: number;
  pointC: number;
  /** −1 for a side that lies inside its polygon. */
  edge1: number;
  edge2: number;
  edge3: number;
  bObstacle: boolean;
  centerOfGravity: Point;
}

export interface PolygonRecord {
  triangles: number[];
  /** The outline, counter-clockwise. */
  points: number[];
  /** Indexes of the neighbours in ascending order, with that of the polygon itself. */
  neighbours: number[];
  edges: number[];
  bObstacle: boolean;
  centerOfGravity: Point;
}

/** Lists all objects once, in the order in which they first occur. */
function indexed<T extends object>(lists: readonly (readonly T[])[]): { list: T[]; indexOf(one: T | null): number } {
  const places = new Map<T, number>();
  for (const list of lists) for (const one of list) if (!places.has(one)) places.set(one, places.size);
  return { list: [...places.keys()], indexOf: (one) => (one ? (places.get(one) ?? -1) : -1) };
}

export function writeMesh(polygons: readonly MeshPolygon[]): MeshFile {
  const points = indexed(polygons.map((polygon) => polygon.points));
  const edges = indexed(polygons.map((polygon) => polygon.edges));
  const triangles = indexed(polygons.map((polygon) => polygon.triangles));
  const all = indexed([polygons]);
  return {
    allPointDatas: points.list.map(({ x, y }) => ({ x, y })),
    allEdgeDatas: edges.list.map((edge) => ({
      START: points.indexOf(edge.START),
      END: points.indexOf(edge.END),
      LEFT_TRI: triangles.indexOf(edge.LEFT_TRI),
      RIGHT_TRI: triangles.indexOf(edge.RIGHT_TRI),
    })),
    allTriangleDatas: triangles.list.map((triangle) => ({
      pointA: points.indexOf(triangle.pointA),
      pointB: points.indexOf(triangle.pointB),
      pointC: points.indexOf(triangle.pointC),
      edge1: edges.indexOf(triangle.edge1),
      edge2: edges.indexOf(triangle.edge2),
      edge3: edges.indexOf(triangle.edge3),
      bObstacle: triangle.bObstacle,
      centerOfGravity: triangle.centerOfGravity,
    })),
    allPolygonDatas: polygons.map((polygon) => ({
      triangles: polygon.triangles.map(triangles.indexOf),
      points: polygon.points.map(points.indexOf),
      neighbours: polygon.neighbours.map(all.indexOf).sort((a, b) => a - b),
      edges: polygon.edges.map(edges.indexOf),
      bObstacle: polygon.bObstacle,
      centerOfGravity: polygon.centerOfGravity,
    })),
  };
}
