/*
 * Connects the contest for posts with the rest of the game when the module is loaded. It names the
 * service's methods that take the server's pushes, and enters the contest in the hub, its daily
 * likes among the assistant's affairs, its line-ups among the others and its fight among the fight
 * types. The work itself stays in OfficePostService, which the callbacks look up when they run.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { takePush } from '../../../login/loginPushes.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { enterFightType } from '../../battle/fightTypes.ts';
import { offerTalismanSave } from '../../lead/actor/saves.ts';
import { offerLineup } from '../../lineup/mode.ts';
import { affairType, offerAffair } from '../../task/assistant/affairs.ts';
import { enterContest, openFromHub } from '../hub/contests.ts';
import { likeAffair } from './likeAffair.ts';
import { POST_LINEUP, postAttack, postDefenceTab } from './lineups.ts';

const posts = () => getInstance('OfficePostService');

takePush(1000318, 'OfficePostService', 'msgCall');
takePush(800013, 'OfficePostService', 'fightModel');
takePush(200024, 'OfficePostService', 'createNotice');

enterContest('officialPosts', {
  open: () => getInstance('ViewControl').addPanel('OfficePostControl'),
  hasRed: () => posts().redHandler(),
  events: [MsgCMD.OFFICEPOST_GET_AWARD, MsgCMD.OFFICEPOST_FIGHT, MsgCMD.OFFICEPOST_GETMSG],
});

offerAffair(affairType.postLike, likeAffair);

offerLineup(postAttack);
offerLineup(postDefenceTab);
// Talismans are saved by a command of their own, but the returned record replaces the same defence
// as a saved line-up does.
offerTalismanSave(POST_LINEUP, { command: 33651, saved: (record) => posts().setDefenseMsg(record) });

enterFightType(FightCMD.OFFICEPOST, {
  name: () => T.FIGHT_NAME_OFFICEPOST,
  npcTable: 'postNpcConfig',
  enemies: (difficulty) => posts().getNpcByStar(difficulty),
  backdrop: () => 'map2.jpg',
  report: ({ randomSeed, fightMap, winUserId }) => posts().challenge(randomSeed, fightMap, winUserId),
  openResult({ isWin, isQieChu }) {
    // Only a win opens a panel here, and the returned value tells the caller whether that
    // happened.
    if (isWin) getInstance('ViewControl').addSmallPanel(makeView('OfficePostWin', isQieChu), -1, false, true);
    return isWin;
  },
  wayBack: () => openFromHub('OfficePostControl'),
});
