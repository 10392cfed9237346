import { GameId } from '../../../src/game/minigames/park/games';
import { scoreGame } from './game';

export const findRows = scoreGame({
  gameId: GameId.FIND,
  name: '找花花',
  rule: '上面写着要找的花，和每种要找几朵。\n在下面的花丛里找到它们，点一下。\n时间到之前全部找齐，就赢了。找错了不要紧，再看仔细一点。',
  limitTime: 25,
  // Each wanted flower is there at least as often as it is wanted.
  findNeedF: 3,
  findPassF: [2, 4],
  findAllF: 9,
  findShowF: 8,
  findByF: [4, 8],
  findInF: 48,
});
