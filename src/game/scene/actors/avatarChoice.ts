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
/** In the guides before this one its character is met first. */
const FIRST_LATE_GUIDE = 20;

type Choose = (info: NpcInfo, candidates: readonly string[], known: AvatarUnlocks) => string | undefined;

const isMet = (id: string, known: AvatarUnlocks) =>
  Mgr.cfg.row('NpcDes', id)?.needUnlock !== MUST_BE_MET || known.isUnlock(id);
const anyMet: Choose = (_info, candidates, known) => anyOf(candidates.filter((id) => isMet(id, known)));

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

/** Whom the player can meet from a new level on comes next. */
export function expectNew(level: number, known: AvatarUnlocks): void {
  for (const row of Mgr.cfg.rows('NpcDes'))
    if (row.level === level && !isMet(row.id, known) && mayCome(row.id, known)) known.addNeedToUnlock(row.id);
}

const choices: Record<number, Choose | undefined> = {
  [ActorType.patrol]: anyMet,
  [ActorType.customer]: (info, candidates, known) =>
    (info.index === 0 && guideModel(info)) || anyMet(info, candidates, known),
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
    const chosen = anyOf(candidates.filter((id) => known.isUnlock(id) || (!info.isFirst && mayCome(id, known))));
    return chosen && introduce(chosen, known);
  },
  [ActorType.collect]: (_info, [first], known) => first && introduce(first, known),
  [ActorType.loogn]: (_info, candidates) => anyOf(candidates),
};

/** Whom the guide wants to come. */
const guideModel = ({ npcId, isGuideAvatar }: NpcInfo): string | undefined =>
  isGuideAvatar ? Mgr.cfg.row('Npc', npcId)?.guideModel : undefined;

export const isGuideEarly = (): boolean => Mgr.data.guide.guideId < FIRST_LATE_GUIDE;

/** Gives a character its look; false when nobody may come yet. Some kinds look always the same. */
export function chooseAvatar(info: NpcInfo, known: AvatarUnlocks): boolean {
  const choose = choices[info.actorType];
  if (!choose) return true;
  const candidates = jsonList<string>(Mgr.cfg.row('Npc', info.npcId)?.randomModels);
  const id = choose(info, candidates, known);
  if (id) info.avatarId = id;
  return !!id;
}
