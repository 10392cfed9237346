import { jsonList } from '../../../core/framework/text/json';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActorType } from '../../../core/session/records/kinds';
import { storage } from '../../../engine/display/storage';
import type { NpcInfo } from '../units/npcInfo';
import { anyOf } from './attachments';
import type { AvatarUnlocks } from './avatarUnlocks';

/** The challenge customers keep their look until the challenge is over. */
export const CHALLENGE_AVATAR = 'super_order_avatar';
const MUST_BE_MET = 1;
const NOBODY = '-1';
/** Players behind this step of the guide meet its character first. */
const GUIDE_STEPS = 20;

type Choose = (info: NpcInfo, candidates: readonly string[], known: AvatarUnlocks) => string | undefined;

const isMet = (id: string, known: AvatarUnlocks) =>
  Mgr.cfg.row('NpcDes', id)?.needUnlock !== MUST_BE_MET || known.isUnlock(id);
/** On the map already, or expected back for the challenge. */
const isTaken = (id: string) => Mgr.actor.isAbout(id) || storage.get(CHALLENGE_AVATAR) === id;
/** Nobody walks about twice while others are free. */
function anyFree(candidates: readonly string[]): string | undefined {
  const free = candidates.filter((id) => !isTaken(id));
  return anyOf(free.length > 0 ? free : candidates);
}
const anyMet: Choose = (_info, candidates, known) => anyFree(candidates.filter((id) => isMet(id, known)));

/** Whoever has a wish looks the same when the player comes back, unless somebody else looks so by then. */
const wisher: Choose = (info, candidates, known) => {
  const wish = Mgr.data.Main.Order.getOrderNpcInfo(info.index);
  const met = candidates.filter((id) => isMet(id, known));
  if (!wish) return anyFree(met);
  const first = (wish.taskId + wish.num + info.index) % Math.max(1, met.length);
  const inTurn = [...met.slice(first), ...met.slice(0, first)];
  return inTurn.find((id) => !isTaken(id)) ?? inTurn[0];
};

/** Whom the player meets now is to be introduced. */
function introduce(id: string, known: AvatarUnlocks): string {
  if (!isMet(id, known)) known.addShowingUnlock(id);
  return id;
}

function mayCome(id: string, known: AvatarUnlocks): boolean {
  if (known.isShowingUnlock(id)) return false;
  const row = Mgr.cfg.row('NpcDes', id);
  if (row?.needUnlock !== MUST_BE_MET) return true;
  const hasFriend = row.needNpc === NOBODY || known.isUnlock(row.needNpc);
  return Mgr.data.User.level >= row.level && hasFriend;
}

const choices: Record<number, Choose | undefined> = {
  [ActorType.patrol]: anyMet,
  [ActorType.customer]: (info, candidates, known) =>
    (info.index === 0 && guideModel(info)) || wisher(info, candidates, known),
  [ActorType.super_order](info, candidates, known) {
    const chosen = anyMet(info, candidates, known);
    if (!chosen) return undefined;
    const kept = storage.get(CHALLENGE_AVATAR);
    if (!kept) storage.set(CHALLENGE_AVATAR, chosen);
    return kept ?? chosen;
  },
  [ActorType.order](info, candidates, known) {
    const first = info.orderIndex === 0 && guideModel(info);
    if (first) return introduce(first, known);
    const due = known.needToUnlock(candidates);
    if (due) {
      known.removeNeedToUnlock(due);
      known.addShowingUnlock(due);
      return due;
    }
    const able = candidates.filter((id) => known.isUnlock(id) || (!info.isFirst && mayCome(id, known)));
    const chosen = anyFree(able);
    return chosen && introduce(chosen, known);
  },
  [ActorType.collect]: (_info, [first], known) => first && introduce(first, known),
  [ActorType.loogn]: (_info, candidates) => anyOf(candidates),
};

/** Whom the guide wants to come, unless he is taking a walk already. */
function guideModel({ npcId, isGuideAvatar }: NpcInfo): string | undefined {
  const id = isGuideAvatar ? Mgr.cfg.row('Npc', npcId)?.guideModel : undefined;
  return id && !Mgr.actor.isAbout(id) ? id : undefined;
}

export const isGuideEarly = (): boolean => Mgr.data.guide.guideId < GUIDE_STEPS;

/** Gives a character its look; false when nobody may come yet. Some kinds look always the same. */
export function chooseAvatar(info: NpcInfo, known: AvatarUnlocks): boolean {
  const choose = choices[info.actorType];
  if (!choose) return true;
  const candidates = jsonList<string>(Mgr.cfg.row('Npc', info.npcId)?.randomModels);
  const id = choose(info, candidates, known);
  if (id) info.avatarId = id;
  return !!id;
}
