/*
 * Holds the tutorial texts and turns them into the flat rows of guide_db. Each guide is written as
 * an ordered list of partial steps, and the export at the end numbers the steps and fills in the
 * fields they leave out. Triggers, messages and node names are plain strings, so the compiler
 * can't tell when one no longer matches the name used elsewhere. A step that vGuideMask.click can
 * complete also has a tipSureStr, and the steps that wait for a particular action have none.
 * Guides are optional in the type, so an id without an entry gives no rows and no compile error.
 */
import { rows } from '@/cfg';
import { GUIDE, type GuideId } from '@/cfgIds';
import type { GuideRow } from '@/game/guide/rows';

/** Each guide as a list of its steps. The opening is the first minute in town; the others explain something when the player meets it. */
const guides: { readonly [Id in GuideId]?: readonly Partial<GuideRow>[] } = {
  [GUIDE.opening]: [
    {
      bStartStep: true,
      startTrigger: [['roleTalkEnd']],
      nodeNames: ['vGameScene.nodeRocker'],
      completeTrigger: [['operateRocker']],
      bOpen: true,
      tipContent: '我姓宋，开宾馆的。刚来？按住圆盘，往哪儿拖就往哪儿走。点地上也行，点人家门口也行。',
      atDesk: '有键盘？方向键走路，Tab挑，回车点。',
    },
    {
      nodeNames: ['vGameScene.nodeStates'],
      completeTrigger: [['vGuideMask.click']],
      tipSureStr: '我知道了',
      tipContent: '心态、饱腹、健康，都是本钱。哪个见了底，哪家都不敢要你干活。',
    },
    {
      nodeNames: ['vGameScene.nodeTaskMain1', 'vGameScene.nodeOwed'],
      completeTrigger: [['vGameScene.clickTaskExplore'], ['vGuideMask.click']],
      tipSureStr: '我知道了',
      tipContent: '这儿一个钟头只有一分钟，晚上九点熄灯，一天就过完了。该办的事写在这张条子上，点一下，脚自己认路。',
    },
  ],
  [GUIDE.firstJob]: [
    {
      bStartStep: true,
      startTrigger: [['vRecruitDialog.nodeMoveBrick.register']],
      nodeNames: ['vRecruitDialog.nodeMoveBrick'],
      completeTrigger: [['vGuideMask.click'], ['vStartWorkDialog.buttonStart.register']],
      cancelTrigger: [['DialogBase.shadow.click']],
      tipSureStr: '我知道了',
      tipContent: '拿不准干什么，搬砖最稳当：不用考试，装满一篮算一篮，当场结账。',
    },
  ],
  // The first look at the neighbours' requests
  [GUIDE.favours]: [
    {
      bStartStep: true,
      startTrigger: [['vTrustDialog.buttonFreeRefresh.register']],
      nodeNames: ['vTrustDialog.buttonUseCard', 'vTrustDialog.buttonFreeRefresh'],
      completeTrigger: [['vGuideMask.click']],
      cancelTrigger: [['DialogBase.shadow.click']],
      tipSureStr: '我知道了',
      teller: 'TalentMarket',
      tipContent: '帮完忙有委托币，攒着来我的委托小铺换东西。今天接满了还想帮，就用委托券；都没看上，点“免费刷新”换一批。',
    },
  ],
  // A new rider, and the app with the orders
  [GUIDE.rider]: [
    {
      after: 'vTestResultDialog',
      completeTrigger: [['vGuideMask.click']],
      tipSureStr: '我知道了',
      teller: 'DeliveryPerson',
      tipContent: '考过了！头盔归你，别还我。掏手机，骑手台在里头等你。我先走了，面要坨！',
    },
    {
      nodeNames: ['vPhoneDialog.buttonApp'],
      completeTrigger: [['vPhoneDialog.clickButtonApp']],
      teller: 'DeliveryPerson',
      tipContent: '就它！进去点“开始接单”，单子自己来敲门。接了单再点一下它，脚自己认路。',
    },
  ],
  // The panel of the school's car, before the first drive
  [GUIDE.drivingPanel]: [
    {
      bStartStep: true,
      nodeNames: ['driveTest2.nodeSafetyBelt', 'driveTest2.nodeLeftLight', 'driveTest2.nodeRightLight'],
      completeTrigger: [['vGuideMask.click']],
      tipSureStr: '我知道了',
      teller: 'NPCDrivingCoach',
      tipContent: '先系安全带。两个箭头是转向灯：先告诉别人，再动车。',
    },
    {
      nodeNames: ['driveTest2.nodeSteerWheel'],
      completeTrigger: [['vGuideMask.click']],
      tipSureStr: '我知道了',
      teller: 'NPCDrivingCoach',
      tipContent: '方向盘按住了转，能转一圈半。松手它自己回来，你别跟它抢。',
    },
    {
      nodeNames: ['driveTest2.nodeGear', 'driveTest2.nodeSpeedHour'],
      completeTrigger: [['vGuideMask.click']],
      tipSureStr: '我知道了',
      teller: 'NPCDrivingCoach',
      tipContent: 'D往前，R往后，P停着。车停稳了，才换得了挡。',
    },
    {
      nodeNames: ['driveTest2.nodeBrakePedal', 'driveTest2.nodeAcceleatePedal'],
      completeTrigger: [['vGuideMask.click']],
      tipSureStr: '我知道了',
      teller: 'NPCDrivingCoach',
      tipContent: '左边刹车，右边油门。油门点一下，松开它也接着走。慢慢来。',
    },
  ],
  // The first parcels at the sorting belts, one for the right and one for the left
  [GUIDE.sorting]: [
    {
      bStartStep: true,
      startTrigger: [['diversionBegin']],
      startMsg: ['MSG_SEND_DIVERSION_GUIDE_GOODS1'],
      nodeNames: ['diversionBelts'],
      completeTrigger: [['diversionGoodsStart']],
      tipContent: '看，西瓜出来了。头上写着3，它要去对面的3号门。',
    },
    {
      nodeNames: ['diversionTrack1', 'diversionTrack3'],
      completeTrigger: [['diversionDrawTrack']],
      tipContent: '手指按住1号带，往右下划到3号带：道岔就铺好了。',
    },
    {
      startTrigger: [['diversionBeltsEmpty']],
      startMsg: ['MSG_SEND_DIVERSION_GUIDE_GOODS2'],
      nodeNames: ['diversionBelts'],
      completeTrigger: [['diversionGoodsStart']],
      tipContent: '棉被从右边来，要去左边的1号门。',
    },
    {
      nodeNames: ['diversionTrack1', 'diversionTrack3'],
      completeTrigger: [['diversionDrawTrack']],
      tipContent: '它往哪儿跑，就往哪儿划：从3号带，往左上划到1号带。',
    },
    {
      startMsg: ['MSG_RESUME_DIVERSION_TIME_SCALE'],
      nodeNames: ['diversionBelts'],
      completeTrigger: [['vGuideMask.click']],
      tipSureStr: '我知道了',
      tipContent: '怕撞上，就碰一下包裹，它会等一等；再碰一下，接着跑。',
    },
  ],
  // The first goods on the player's own stall, and the first price that a customer offers
  [GUIDE.stall]: [
    {
      nodeNames: ['stallPos1', 'stallBagItem1'],
      bApart: true,
      completeTrigger: [['dragStallItem']],
      tipContent: '布里包着的都是你的货。点一样，它就到上面的格子里去了。',
    },
    {
      nodeNames: ['stallButtonPutAway'],
      completeTrigger: [['stallButtonPutAway.click']],
      tipContent: '剩下的不用一样一样点，点“全摆上”。东西杂一点，过路的人就多看一眼。',
    },
    {
      nodeNames: ['stallButtonCloseBag'],
      completeTrigger: [['stallButtonCloseBag.click']],
      tipContent: '好了，包收起来，开张！',
    },
    {
      startMsg: ['MSG_GENERATE_STALL_NPC'],
      nodeNames: ['stallStreet'],
      completeTrigger: [['inviteStallNpc']],
      tipContent: '来人了。谁站住了，就点谁一下，招呼一声。',
    },
    {
      startTrigger: [['stallAsks']],
      nodeNames: ['stallWanted'],
      completeTrigger: [['showStallItem']],
      tipContent: '客人要哪一类，就点哪一样。左上角的小字写着：玩的、用的、穿的……',
    },
    {
      startTrigger: [['stallBids']],
      nodeNames: ['stallOffer', 'stallNo', 'stallYes'],
      completeTrigger: [['stallAnswer']],
      tipContent: '客人出价了。跟牌子上的进价比一比：离得近，再要一点常常行；离得远，见好就收。三口价以后，就不加了。',
    },
  ],
  // The first morning at the breakfast stall: a drink, a bun, a pancake
  [GUIDE.breakfast]: [
    {
      nodeNames: ['vBreakfastStandDialog.nodeDrink1'],
      completeTrigger: [['nodeDrink1.click']],
      tipContent: '头上有牌子的就是客人，牌子上画什么，就是要什么。豆浆一直热着，点一下就递过去。',
      teller: 'SoyMilkShop',
    },
    {
      nodeNames: ['vBreakfastStandDialog.makeBaozi1'],
      completeTrigger: [['makeBaozi.click']],
      tipContent: '第二位要笼里的。先蒸上，它自己会熟，你腾出手干别的。',
      teller: 'SoyMilkShop',
    },
    {
      startTrigger: [['baoziFinish']],
      nodeNames: ['vBreakfastStandDialog.nodeBaozi1'],
      completeTrigger: [['nodeBaozi1.click']],
      tipContent: '开盖了！点它。',
      teller: 'SoyMilkShop',
    },
    {
      nodeNames: ['vBreakfastStandDialog.buttonMianliao'],
      completeTrigger: [['buttonMianliao.click']],
      tipContent: '第三位要煎饼，这个得你亲手来。先一勺面糊。',
      teller: 'SoyMilkShop',
    },
    {
      startTrigger: [['mianliaoFinish']],
      nodeNames: ['vBreakfastStandDialog.buttonEgg'],
      completeTrigger: [['buttonEgg.click']],
      tipContent: '磕个鸡蛋。别等，等久了是黑的。',
      teller: 'SoyMilkShop',
    },
    {
      startTrigger: [['eggFinish']],
      nodeNames: ['vBreakfastStandDialog.buttonMaterial2'],
      completeTrigger: [['buttonMaterial2.click']],
      tipContent: '料都画在牌子上，该放的盒子会亮。这位要葱。',
      teller: 'SoyMilkShop',
    },
    {
      nodeNames: ['vBreakfastStandDialog.buttonMeat'],
      completeTrigger: [['buttonMeat.click']],
      tipContent: '还要根肠。',
      teller: 'SoyMilkShop',
    },
    {
      nodeNames: ['vBreakfastStandDialog.nodeCakeBoard'],
      completeTrigger: [['nodeCakeBoard.click']],
      tipContent: '点一下鏊子，卷起来！颜色正好就是金黄。',
      teller: 'SoyMilkShop',
    },
  ],
  // The first shift in which a crew carries the bricks
  [GUIDE.crew]: [
    {
      nodeNames: ['vEngineeringMoveBrickDialog.nodeState1'],
      completeTrigger: [['vEngineeringMoveBrickDialog.nodeState1.click'], ['vGuideMask.click']],
      tipSureStr: '我知道了',
      tipContent: '砖不用你搬了，人得你看着。这条是他的劲头，见底就慢，慢上三回他就发呆。',
    },
    {
      nodeNames: ['vEngineeringMoveBrickDialog.worker1'],
      completeTrigger: [['vEngineeringMoveBrickDialog.worker1.click']],
      tipContent: '点他一下，看他想干什么。',
    },
    {
      nodeNames: ['vEngineeringMoveBrickDialog.workerRest'],
      completeTrigger: [['vEngineeringMoveBrickDialog.workerRest.click']],
      tipContent: '让他歇。下回名牌红了，点它，也一样。红了才歇，一杯茶就起来，还跑得快；没红就歇，一躺就睡着了。',
    },
    {
      nodeNames: ['vEngineeringMoveBrickDialog.nodeIItem1'],
      completeTrigger: [['vEngineeringMoveBrickDialog.dragToolItem'], ['vGuideMask.click']],
      tipSureStr: '我知道了',
      tipContent: '这些拖到人身上就用上了，点它再点人也行。谁缺什么给什么，别撒胡椒面。',
    },
    {
      nodeNames: ['vEngineeringMoveBrickDialog.nodeCost'],
      completeTrigger: [['vEngineeringMoveBrickDialog.nodeCost.click'], ['vGuideMask.click']],
      tipSureStr: '我知道了',
      tipContent: '给出去的都记在这儿，收工从你那份里扣。篮子满了点一下，它占着地方呢。喇叭一响，有劲的快跑一阵；没劲的听了，蹲下不走。',
    },
  ],
  // The first wages that the player pays to others
  [GUIDE.crewWages]: [
    {
      nodeNames: ['vEngineeringMoveBrickResultDialog.buttonAddMoney02'],
      completeTrigger: [['vGuideMask.click']],
      tipSureStr: '我知道了',
      tipContent: '六十块是保底。一块砖一块钱，谁也不欠谁。多给十块，他记你的好；少给了，他也记着。',
    },
  ],
  // The first tile that the player makes. It always fails, so that no player is afraid to smash a spoilt tile with the hammer.
  [GUIDE.tiles]: [
    {
      nodeNames: ['vMaterialTileWorkshopDialog.nodeOrder'],
      completeTrigger: [['vMaterialTileWorkshopDialog.nodeOrder.click'], ['vGuideMask.click']],
      tipSureStr: '我知道了',
      teller: 'FactoryHead',
      tipContent: '先看单子：什么花色，多浓的釉，要几块。',
    },
    {
      nodeNames: ['vMaterialTileWorkshopDialog.nodeTile1', 'vMaterialTileWorkshopDialog.nodeTile'],
      completeTrigger: [['vMaterialTileWorkshopDialog.dragTile']],
      teller: 'FactoryHead',
      tipContent: '把青花拖到机器胸口上，它就只会画青花了。',
    },
    {
      nodeNames: ['vMaterialTileWorkshopDialog.nodeSwitch'],
      completeTrigger: [['vMaterialTileWorkshopDialog.nodeSwitch.click']],
      teller: 'FactoryHead',
      tipContent: '这是放釉。开着，浓度往上涨；再点一下，它就往下落。它停不住，你得等它路过红尖。',
    },
    {
      nodeNames: ['vMaterialTileWorkshopDialog.nodeCloseTap'],
      completeTrigger: [['vMaterialTileWorkshopDialog.nodeCloseTap.click']],
      teller: 'FactoryHead',
      tipContent: '好了，出一块砖试试。',
    },
    {
      nodeNames: ['vMaterialTileWorkshopDialog.nodeHammer', 'vMaterialTileWorkshopDialog.nodeTiling'],
      completeTrigger: [['vMaterialTileWorkshopDialog.dragHammer']],
      teller: 'FactoryHead',
      tipContent: '头一块都这样，长出脸来了。别心疼，把锤子拖到它身上，省下六块钱的罚款。',
    },
  ],
};

/**
 * Object.entries gives the guide ids as strings, hence Number(). A row's id is the guide times 100
 * plus the step, counted from 0: guide 7 with three steps gives 700, 701 and 702. A guide must
 * stay under 100 steps, or its ids run into those of the next number. A step put in the middle
 * shifts the ids of all later steps in its guide. The row is spread last, so what a step sets
 * replaces the defaults; a step without nodeNames, such as the first one for the rider, keeps the
 * empty list.
 */
export default rows(
  'guide_db',
  'common',
  Object.entries(guides).flatMap(([guide, steps]) =>
    steps.map(
      (row, step): GuideRow => ({
        id: Number(guide) * 100 + step,
        guideId: Number(guide) as GuideId,
        step,
        nodeNames: [],
        startTrigger: [],
        completeTrigger: [],
        cancelTrigger: [],
        tipContent: '',
        ...row,
      }),
    ),
  ),
);
