// Pictures that the game hangs over the map, under the names by which it asks for them.
export {
  bedLock as tabelLock,
  buildingSign as buildingLock,
  closedLand as '21010004',
  doneMark as complete_icon,
  happyBubble as smile,
  lockMark as unlock_icon,
  openLand as '21010002',
  orderMark as order_icon,
  readyLand as '21010003',
  sadBubble as cry,
  thirst as canwater,
  treeDone as task_yes,
  treeWaits as task_no,
  waiting as emoji1,
  wishBubble as acceptTask,
} from '../../content/garden/signs';
