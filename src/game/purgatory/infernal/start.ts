/*
 * Hooks the infernal trial into the shared systems as the module loads: server pushes, the hub of
 * trials, line-ups, battles, the limited shop and task conditions. No state is kept here; live
 * values are handed over as functions, which look up the trial's services when they are called.
 * For a battle, the `enterFightType` entry supplies the enemies, the line-up and the overlay,
 * passes the report on to `runs`, and turns the outcome into the result screen.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { takePush } from '../../../login/loginPushes.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { enterFightType } from '../../battle/fightTypes.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { showVerdict } from '../../common/verdict.ts';
import { offerTalismanSave } from '../../lead/actor/saves.ts';
import { offerLineup } from '../../lineup/mode.ts';
import { backToTrials, enterTrial } from '../../secretrealm/hub/trials.ts';
import { offerShop, shopGroup } from '../../shop/hub/shops.ts';
import { readTaskState } from '../../task/feed.ts';
import { LianYuBuffSelectFightView } from '../shared/LianYuBuffSelectFightView.ts';
import { INFERNAL_SHOP } from './LimitShopInfernalService.ts';
import { levelOf } from './levels.ts';
import { INFERNAL_LINEUP, infernalLineup } from './lineup.ts';
import type { RunResult } from './Runs.ts';
import { resultLines, runLines } from './words.ts';

const trial = () => getInstance('LianYuTrialService');
const buffs = () => getInstance('LianYuTrialBuffService');

takePush(1000272, 'LianYuTrialService', 'detailGetMsg');

enterTrial('purgatory', {
  open: () => getInstance('ViewControl').addPanel('LianYuTrialService'),
  hasRed: () => trial().redHandler(),
  events: [MsgCMD.LIANYUTRIAL_REFRESH_VIEW, MsgCMD.LIANYUTRIAL_GETSUPPORTMSG],
});

offerLineup(infernalLineup);
offerTalismanSave(INFERNAL_LINEUP, { command: 33364, saved: (record) => trial().team.setDefenseMsg(record) });

enterFightType(FightCMD.LIANYUTRIAL, {
  name: () => T.INFERNAL_NAME,
  npcTable: 'yujieNpcConfig',
  // Undefined for a level of 0 or less, where `levelOf` gives null.
  enemies: (level) => levelOf(level)?.npc,
  lineup: () => trial().team.savedRecord(),
  mana: () => buffs().getLastFightPowerUtil(),
  // `passLv` stays fixed for one overlay, while `lines` is called again on either event, so the
  // buff and the awards follow the run.
  overlay: ({ passLv }) =>
    new LianYuBuffSelectFightView({
      lines: () => runLines(passLv),
      events: [MsgCMD.LIANYUTRIAL_BUFF_GETMSG, MsgCMD.LIANYUTRIAL_BUFFSELECT_GETMSG],
      exit: { text: T.LIANYUTRIAL2, leave: () => trial().runs.leave() },
    }),
  progress: () => trial().progress.levelToFight,
  report: (report, { passLv }) => trial().runs.fight(report, passLv),
  // A result with `isLeft` set is never shown as a victory: `isWin` true and `isLeft` true give
  // false. The other fields of the outcome pass through unchanged.
  openResult: (outcome) => showVerdict({ ...outcome, isWin: outcome.isWin && !(outcome.data as RunResult).isLeft }),
  resultLines: ({ data }) => resultLines(data as RunResult),
  wayBack: () => backToTrials('purgatory'),
});

offerShop({
  type: shopGroup.limited,
  id: INFERNAL_SHOP,
  name: T.LIMITSHOPNAME4,
  currency: '1:1:1',
  openId: 48,
  keeper: () => getInstance('LimitShopInfernalService'),
});

readTaskState(TaskDataMsg.YUJIEPASS, () => trial().progress.historyLevel);
