import { items, keyOf, list, mixed, num, screenId, seconds, table, text, textKey, weights } from './cells';

export const progressionTables = {
  ItemQuality: table('itemId', {
    itemId: num,
    quality: num,
    lowestQuality: num,
    treeExp: num,
    fruitNum: num,
  }),
  FunOpen: table('funId', {
    funId: num,
    funName: textKey,
    condtions: num, // 1: the function opens at minLevel
    des: textKey,
    minLevel: num,
    icon: text,
    openGuidId: num,
    reward: items,
    flyTarget: text,
    getway: num,
    isCommon: num, // 2: open only while an activity of it is open
  }),
  FunBtn: table('id', {
    id: num,
    funId: keyOf('FunOpen'),
    getWayId: keyOf('GetWay'),
    isTS: num,
    isShowMain: num, // 1: shown on the main screen
    iconRes: text,
    nameRes: text,
    soucePath: num,
    params: text,
    posType: num,
    sort: num,
    needTime: num,
    redHotId: num,
    effectRes: text,
    effectTime: num,
    effectX: num,
    effectY: num,
  }),
  Activity: table('activityId', {
    activityId: num,
    funId: keyOf('FunOpen'),
    actName: textKey,
    level: num,
    timeType: num,
    timePass: num, // days that a turn takes, of one whose turns follow each other
    startTime: seconds,
    endTime: seconds,
    param: mixed, // what it sells, what it says of itself, or the event that it goes with; for daily tasks a second number 1 lets their rewards grow
    guide: num,
    showLevel: num,
  }),
  GetWay: table('id', {
    id: num,
    funId: keyOf('FunOpen'),
    type: num, // 1 opens a screen, 2 points at the map, 4 opens the sources of an item, 5 points at a character
    posX: num,
    posY: num,
    mapNpc: num,
    pX: num,
    pY: num,
    openModuleId: screenId,
    index: num,
    params: text,
    closeType: num,
    desc: textKey,
  }),
  DailyTask: table('taskId', {
    taskId: num,
    taskType: num,
    iconId: text,
    nameId: textKey,
    desId: textKey,
    itemId: num,
    activityId: keyOf('Activity'),
    level: num,
    rewardItems: items,
    wayId: keyOf('GetWay'), // 0: no way
    need: num, // how much there is to do; the client hears it from the server
  }),
  DailySignIn: table('Id', {
    Id: num,
    day: num,
    isFirst: num,
    rewardItems: items,
    replaceRewards: items,
    isShow: num,
    displayItems: items,
  }),
  DailySignInReward: table('indexId', {
    indexId: num,
    isFirst: num,
    day: num,
    rewardItems: items,
    replaceRewards: items,
  }),
  Training: table('taskId', {
    taskId: num,
    taskType: num,
    iconId: text,
    nameId: textKey,
    desId: textKey, // with progress as "{0}"
    wayId: keyOf('GetWay'),
    itemId: num,
    progress: num,
    rewardItems: items,
    nextId: num,
    lastId: num,
    completeGuideId: num, // a guide started when the task completes; 0 for none
    rewardGuideId: num, // a guide started after the reward; 0 for none
    order: num,
  }),
  TreeBuffV2: table('Id', {
    Id: num,
    type: num,
    icon: text,
    desc: textKey,
    name: textKey,
    quality: num,
    prop: num,
    value: num,
    specifyParam: num,
  }),
  TreeV2: table('CD', {
    CD: num,
    freeWish: num,
    wishMax: num,
    cdMature1: seconds,
    speedCost1: items,
    cdMature2: seconds,
    speedCost2: items,
  }),
  TreeLevelV2: table('level', {
    level: num,
    treeExp: num,
    fruitProp: num,
    pickMax: num,
    buffProp: weights,
    upgradeCost: items,
  }),
  TreeFruitV2: table('ID', {
    ID: num,
    level: num,
    picFruit: text,
    pickReward: items,
  }),
  Task: table('taskId', {
    taskId: num,
    activityId: keyOf('Activity'),
    taskType: num,
    iconId: text,
    nameId: textKey,
    desId: textKey, // with the progress text as "{0}"
    wayId: keyOf('GetWay'), // 0: no way
    itemId: num,
    rewardItems: items,
    group: num,
    isNew: num,
    replaceItems: items,
    claimTimes: num,
    need: num, // how much there is to do; the client hears it from the server
  }),
  TaskProgressReward: table('indexId', {
    indexId: num,
    target: num,
    rewardItems: items,
    activityId: keyOf('Activity'),
    itemId: num,
  }),
  TreeTask: table('taskId', {
    taskId: num,
    taskType: num,
    iconId: text,
    nameId: textKey,
    desId: textKey, // with the progress text as "{0}"
    itemId: num, // 0: any item counts
    groupId: keyOf('TreeGroupReward'),
    nextGroupId: num,
    need: num, // how much there is to do; the client hears it from the server
  }),
  TreeProp: table('itemId', {
    itemId: num,
    time: seconds,
    treeExp: num,
  }),
  TreeLevel: table('taskId', {
    taskId: num,
    demand: num, // the total needed, from the first level on
    addition: num,
  }),
  TreeGroupReward: table('groupId', {
    groupId: num,
    rewardItems: items,
  }),
  TrainingCultivate: table('taskId', {
    taskId: num,
    progress: num,
    rewardItems: items,
  }),
  Guide: table('idx', {
    idx: num,
    guideId: num,
    step: num,
    type: num,
    targetType: num,
    isForce: num,
    dialog: textKey,
    npcPlace: num,
    npcName: textKey,
    npcRes: text,
    mapX: num,
    mapY: num,
    offsetX: num,
    offsetY: num,
    actorType: num,
    actorParams: num,
    isFollow: num,
    keepModules: list,
    moduleId: num, // of a screen, or of a bubble on the map
    targetId: num,
    targetName: text,
    targetParms: text,
    targetSubName: text,
    listItemParams: text,
    isReachComplete: num,
    isPassComplete: num,
    isClickNext: num,
    isAutoNext: num,
    nextId: num, // the guide that follows; 0 for none
    backStep: num,
    relyonStep: num,
    isRepeat: num,
    isCompleted: num,
    isLevelUpStart: num,
    isOpenStart: num,
    isLoginStart: num,
    level: num,
    isWeak: num,
    showSkip: num,
    teaches: text, // what the step leads to; without it, it is over when it was shown
    teachesId: num, // of which task, building, screen or level
    hasBookArrow: num, // 1: an arrow shows the button of the flower book as well, and a tap beside it opens the book too
  }),
  LimitTask: table('taskId', {
    taskId: num,
    limitId: keyOf('LimitTaskInfo'),
    taskType: num,
    iconId: text,
    nameId: textKey,
    desId: textKey, // with progress as "{0}"
    itemId: num, // 0: any item counts
    progress: num,
    wayId: keyOf('GetWay'), // 0: no way
  }),
  LimitTaskInfo: table('limitId', {
    limitId: num,
    unlockLevel: num,
    timeLimit: num,
    rewardItems: items,
    say: textKey,
    dialogue: textKey,
    Emoji: list,
  }),
  FlowerTreasureGuide: table('indexId', {
    indexId: num,
    level: num,
    sortIndex: num,
    wayId: keyOf('GetWay'), // 0: no way
    rewardItems: items,
    name: textKey,
    type: num, // 1: the step shows showItems; otherwise the text showDes
    showItems: items,
    showDes: textKey,
    des: textKey,
  }),
  FlowerTreasureCollect: table('indexId', {
    indexId: num,
    flowerIds: list,
    rewardItems: items,
  }),
};
