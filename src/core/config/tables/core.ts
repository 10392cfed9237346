import { item, items, keysOf, list, ms, num, percent, seconds, table, text, textKey, textKeys } from './cells';

export const coreTables = {
  Help: table('helpId', {
    helpId: num,
    title: textKey,
    content: textKey,
  }),
  Item: table('itemId', {
    itemId: num, // a decoration has the same key in Toft
    itemName: textKey,
    quality: num,
    type: num, // its ItemKind
    subType: num,
    price: num,
    icon: text,
    aniRes: text, // shown instead of the icon when there is one
    desc: textKey,
    isOne: num,
    expireTime: num,
    expireTimeType: num,
    source: keysOf('GetWay'),
  }),
  ItemRandom: table('indexId', {
    indexId: num,
  }),
  Notice: table('noticeId', {
    noticeId: num,
    title: textKey,
    content: textKeys,
    platform: text, // the code of the edition
    startTime: ms,
    endTime: ms,
  }),
  SyntheticItem: table('itemId', {
    itemId: num,
    nextId: num,
    superposition: num,
    recoveryReward: num,
    type: num,
    useNumber: num,
    useGet1: num,
    useGet2: num,
    useGet3: num,
  }),
  SyntheticStorage: table('indexId', {
    indexId: num,
    costItems: items,
  }),
  GiftCode: table('codeId', {
    codeId: num,
    type: num,
    level: num,
    rewardItems: items,
    startTime: num,
    validity: num,
  }),
  GiftPackRandom: table('giftId', {
    giftId: num,
    items: num,
    itemNum: num,
    total: num,
  }),
  ItemCompose: table('itemId', {
    itemId: num,
    quality: num,
    num,
    composeIds: list,
    costItems: items,
    type: num,
  }),
  ErrorWord: table('wordId', {
    wordId: text,
    word: text, // the banned words as one text, separated by "|"; empty pieces are dropped
  }),
  CommonConfig: table('id', {
    id: num,
    param: text,
  }),
  Head: table('headId', {
    headId: num,
    headSource: text,
    flowerId: item, // the flower card that unlocks the head; 0: the head is free
  }),
  HeadFrame: table('headFrameId', {
    headFrameId: item,
    headFrameType: num, // 1: a plain picture frame
    headFrameSource: text, // the picture of a type 1 frame, the client text that tells the way to any other
    aniRes: text,
    isAni: num,
    headFrameName: textKey, // used for type 1; other frames show their item name
  }),
  CodeCfg: table('id', {
    id: num,
    msgCN: text,
    msgEN: text,
    msgYN: text,
    msgES: text,
    msgPT: text,
    type: num, // 2: shown as a floating prompt; 3: as a dialog
    msgFt: text,
  }),
  FlowerHall: table('indexId', {
    indexId: num,
    costItems: items,
  }),
  FlowerShow: table('flowerId', {
    flowerId: num,
    path: num, // 1: iconShow names a picture in the shared icon atlas; otherwise an activity icon
    iconShow: text,
    aniShow: text, // non-empty: an animation is shown
  }),
  UserLevel: table('level', {
    level: num,
    exp: num, // the total experience at which the level begins
    treeExp: num,
    rewardItems: items,
    percentage: percent, // scales the gold and experience rewards of the daily tasks at this level
  }),
  MailAutoSend: table('indexId', {
    indexId: num,
    level: num,
    title1: text,
    title2: text,
    content: text,
    link: text,
  }),
  ClientCn: table('id', {
    id: text,
    value: text, // with places for values: {0}, {1} and so on
  }),
  runNotice: table('indexId', {
    indexId: num,
    des: textKey,
    platform: text,
    startTime: seconds,
    endTime: seconds,
  }),
};
