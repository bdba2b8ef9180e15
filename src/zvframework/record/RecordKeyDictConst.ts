/** These names and their numbers must never change, because saves may contain the numbers. New names go to the end. */
const numbered = (names: string): Record<string, number> =>
  Object.fromEntries(
    names
      .trim()
      .split(/\s+/)
      .map((name, i) => [name, i + 1]),
  );

/**
 * A name's number is its place in its own list, counted from 1: `cloudRecord` is fourth, so its
 * short key is `c|4`. Removing, inserting or moving a name shifts the numbers behind it, and short
 * keys in existing saves would then lead to other names; a name no longer used must therefore keep
 * its place. The lists count separately, so `ad` and `day` are both 1 and only the `c` or `r` in
 * front tells them apart. Line breaks don't matter. A name listed twice keeps just its last
 * number, and `RecordKeyDict.init` doesn't notice, since the object holds it once.
 */
export const RecordKeyDictConst = {
  common: numbered(`ad banner_record channel cloudRecord mgrAdNative mgrGameRole mgrGameTimer mgrGreyArea mgrReview player shop sound __age__`),
  role: numbered(`
  day gameRestartCount gameRestartTodayCount guide mgrAccount mgrAchievement mgrAnniversary2023 mgrAnniversary2024 mgrAntique
  mgrBag mgrZevEduRovAdido mgrBank mgrBossZint mgrBreakfast mgrBrother mgrBuff mgrBuildingMaterialsShop mgrBuildingMaterialsTask
  mgrBulletinBoard mgrCar mgrCarModification mgrCataclysm mgrCataclysm2 mgrCataclysm3 mgrCataclysm4 mgrCharacterStory
  mgrChessCommunicationPart mgrChessParkFight mgrChineseChessSelfMade mgrChinessChessChallenge mgrChorus mgrContractor mgrDelivery
  mgrDiDi mgrDigTreasure mgrDisassemblyRegroup mgrDiversion mgrDouDiZhu mgrDragonBoat mgrDream mgrDrivingTest mgrDrop mgrDrop2
  mgrEmote mgrExpress mgrFarm mgrFarmWorker_v3 mgrFate mgrFelling mgrFishing mgrFlappyBird mgrForecast mgrGambleStones_1 mgrGame
  mgrGameVip mgrGarbage mgrGPT mgrHaircut mgrHappyFight mgrHotel mgrHouseBuy mgrHouseDecoration mgrHouseManor mgrHouseMoving
  mgrICook mgrInvest mgrItems mgrJinren mgrJobAndTalent mgrLearn mgrLiveStreaming mgrLocalCdk mgrLottery mgrLove mgrLoveBank
  mgrLoyalty mgrMapBuild mgrMapEvent mgrMapPedestrain mgrMassage mgrMaterialsFactory mgrMillionaire mgrMoneyTree mgrMoveBrick
  mgrMuseum mgrMussel mgrNewActivity mgrNewItem mgrNewPet mgrNewYear2023 mgrNewYear2024 mgrNpcBehavior mgrOutdoorLive
  mgrParkDecoration mgrParkGarbage mgrPeachGarden mgrPerform mgrPet mgrPhone mgrPlate mgrPlayerAttribute mgrPlayerState mgrPlot
  mgrPostbox_1 mgrProcessingPlant mgrProducer mgrQiXi mgrQuickPocket mgrRadioStation mgrRanch_2 mgrRank mgrRecordMove mgrRentHouse
  mgrSalvage mgrSandTable mgrSecondHand mgrSecurityGuard mgrSocialize mgrSpecialEvent mgrStageZint mgrStall mgrStallOnline
  mgrSubway mgrSuperMarket mgrTask mgrTimeNews mgrTraveler_0 mgrTrees mgrTrust mgrTrustShop mgrTurnTable mgrWarehouse
  mgrWarehouse2 mgrWarOrder mgrWeather mgrWorkingRoad mgrWorkingStage sign time mgrPig mgrGoSea mgrNightBBQ mgrSmallGame01 dayStart mgrBaseAttribute mgrTakeaway
  lifeBefore mgrOpening mgrOptions mgrShift mgrAtHome mgrOldHouse
  `),
} as const;
