import { openView, prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { E_DIDI_ORDER_STATE } from './mgrDiDi';
import type { vDiDiMapDialog } from './views/vDiDiMapDialog';

/** Opens a shift with the car at a place in the streets. `more`: prepares the view. */
const drive =
  (x: number, y: number, angle: number, hour = 10, more: (view: vDiDiMapDialog) => void = () => {}, day = 30) =>
  async (): Promise<void> => {
    await prepareScene('town');
    game.mgrGameTimer.setDayAndTime(day, 3600 * hour);
    const view = openView('vDiDiMapDialog', { carId: 1 });
    view.waitLoadingFinished(() =>
      Timer.callLater(
        0.1,
        () => {
          Object.assign(view.car, { bSafetyBeltActive: true, gearState: 'D' });
          Object.assign(view.car.body, { x, y, angle });
          more(view);
        },
        view,
      ),
    );
  };
/** A customer waits, and two passengers sit in the car. */
const full = (view: vDiDiMapDialog): void => {
  const { rides } = view;
  for (const orderState of [E_DIDI_ORDER_STATE.RECEIVED, E_DIDI_ORDER_STATE.RECEIVED, E_DIDI_ORDER_STATE.NOT_RECEIVED]) {
    while (!rides.bShowOrder) rides.generateOrder(10);
    rides.curShowOrder!.orderState = orderState;
    rides.take();
  }
  const { startNode } = rides.orders[2]!;
  view.car.body.setPosition(startNode.x - 260, startNode.y - 62);
  rides.curPassedTalkCD = 4;
};

export default {
  views: {
    vDiDiMapDialog: () => ({ carId: 1 }),
    vDiDiOverDialog: () => ({ finishOrderNum: 6, income: 512, fuelCost: 24.5, fine: 50, rent: 80, hours: 5 }),
  },
  scenes: {
    // At the rental, on the day after the driving test
    didiTest0: async () => {
      await prepareScene('town');
      game.mgrGameTimer.setDayAndTime(30, 3600 * 9);
      game.mgrDrivingTest.state = 'PASSED';
      game.mgrDirector.openDialog('vDiDiMapDialog', { bTest: true });
    },
    didiStreet: drive(3000, -62, -90),
    didiCrossing: drive(2240, -62, -90),
    didiRiver: drive(-2000, -3662, -90),
    didiUp: drive(2462, 1700, 0),
    // Behind a slower car, with another one oncoming
    didiTraffic: drive(2700, -62, -90, 10, ({ car, traffic, rides }) => {
      rides.take();
      car.speedPerHour = 60;
      traffic.others[0]!.enter({ x: 3250, y: -62 }, -90);
      traffic.others[1]!.enter({ x: 4300, y: 62 }, 90);
    }),
    // Before a corner to the left that the gauges hide
    didiCorner: drive(2338, 1200, 180, 10, ({ rides, streets }) => {
      rides.take();
      rides.orders[0]!.startNode = streets.structure.getChildByName('gasStation')!;
    }),
    // With a passenger in the car and a second order
    didiDown: drive(2338, 2700, 180, 10, (view) => {
      const { rides } = view;
      rides.curShowOrder!.orderState = E_DIDI_ORDER_STATE.RECEIVED;
      rides.take();
      while (!rides.bShowOrder) rides.generateOrder(10);
    }),
    didiEvening: drive(1000, -62, -90, 19.3, full),
    didiRain: drive(1000, -62, -90, 17.6, full, 9),
    didiWaits: drive(
      1000,
      -62,
      -90,
      16.2,
      (view) => {
        view.rides.take();
        const { startNode } = view.rides.orders[0]!;
        view.car.body.setPosition(startNode.x - 400, startNode.y - 62);
        view.rides.updateCustomer(0);
        view.rides.onMsgPassPoint(startNode.name);
      },
      9,
    ),
    // On a drive through the whole town
    didiRide: drive(
      1000,
      -62,
      -90,
      17.6,
      (view) => {
        full(view);
        view.car.body.setPosition(-7000, -62);
        Object.assign(view.car, { bActiveAccelerate: true, speedMax: 60 });
      },
      9,
    ),
    // At the petrol station, on a wet evening
    didiStation: drive(5900, -62, -90, 19.4, ({ tank }) => Object.assign(tank, { curFuel: 7 }), 9),
    didiMap: drive(1000, -62, -90, 11, (view) => {
      full(view);
      view.maps.showMap(view.rides.orders);
    }),
    didiFull: drive(1000, -62, -90, 11, full),
    // One passenger has just arrived
    didiBrought: drive(1000, -62, -90, 11, (view) => {
      full(view);
      view.rides.orders[0]!.orderState = E_DIDI_ORDER_STATE.SERVICED;
    }),
  },
} satisfies Samples;
