/*
 * Hooks the camp trial into the login, hub, line-up, talisman and fight systems through calls that
 * run once, when the module loads. Nearly all the values handed over are functions, so camp, level
 * and buffs are read from the two services when asked for, not at load time. A fight's level id
 * arrives as `passLv` and goes both to the lines of the overlay and, with the report, to
 * `runs.fight`.
 */
import { MsgCMD } from '../../core/events.ts';
import { getInstance, getInstance2 } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { FightCMD } from '../../game/battle/FightCMD.ts';
import { enterFightType } from '../../game/battle/fightTypes.ts';
import { offerTalismanSave } from '../../game/lead/actor/saves.ts';
import { offerLineup } from '../../game/lineup/mode.ts';
import { LianYuBuffSelectFightView, type RunLines } from '../../game/purgatory/shared/LianYuBuffSelectFightView.ts';
import { backToTrials, enterTrial } from '../../game/secretrealm/hub/trials.ts';
import { takeLogin, takePush } from '../../login/loginPushes.ts';
import { fillIn } from '../../ui/TipsControl.ts';
import { awardsOf, levelOf, levelWords, trialName } from './camps.ts';
import { CAMP_LINEUP, campLineup } from './lineup.ts';

const trial = () => getInstance2('LianYuTrialCampService');
const buffs = () => getInstance2('LianYuTrialCampBuffService');

takePush(1000308, 'LianYuTrialCampService');
takeLogin(() => buffs());

enterTrial('campTrial', {
  open: () => getInstance('ViewControl').addPanel(trial()),
  hasRed: () => trial().redHandler(),
  status: () => [T.CAMP_OPEN, trial().campInfo?.race ?? ''],
  events: [MsgCMD.LIANYUTRIAL_CAMP_GETMSG, MsgCMD.LIANYUTRIAL_CAMP_GET_AWARD, MsgCMD.LIANYUTRIAL_GETSUPPORTMSG],
});

offerLineup(campLineup);
// `CAMP_LINEUP` is also the `talismanKind` of `campLineup`, so both have to keep the same number.
offerTalismanSave(CAMP_LINEUP, { command: 33395, saved: (record) => trial().team.setDefenseMsg(record) });

/** What a fight shows about its run, with the chapter's next first-clear award that isn't claimed yet. */
function runLines(levelId: number): RunLines {
  const level = levelOf(levelId);
  // Awards below the current level are passed over even if unclaimed. With awards at levels 3, 6
  // and 10 and the player at level 4, the award at 6 is found, or the one at 10 once 6 is claimed.
  // Without a level row the chapter matches no award, and the title below shows zeros.
  const next = awardsOf(level?.type ?? 0).find(
    (award) =>
      award.chapter === level?.chapter && award.level >= level.level && trial().awardState(award) !== 'claimed',
  );
  return {
    level: `${trialName(level?.type ?? 0)} ${levelWords(levelId)}`,
    buff: buffs().chosenWords,
    award: '',
    next: { title: fillIn(T.CAMP_FIRST_CLEAR, [next?.chapter ?? 0, next?.level ?? 0]), award: next?.award ?? '' },
  };
}

enterFightType(FightCMD.LIANYUTRIAL_CAMP, {
  name: () => T.CAMP_TRIAL,
  npcTable: 'raceNpcConfig',
  enemies: (level) => levelOf(level)?.npc,
  lineup: () => trial().team.savedRecord(),
  mana: () => buffs().getLastFightPowerUtil(),
  overlay: ({ passLv }) =>
    new LianYuBuffSelectFightView({
      lines: () => runLines(passLv),
      events: [MsgCMD.LIANYUTRIAL_CAMP_BUFF_GETMSG, MsgCMD.LIANYUTRIAL_CAMP_BUFFSELECT_GETMSG],
      exit: { text: T.LIANYUTRIALCAMP13, leave: () => trial().runs.quit() },
    }),
  // Before the camp's state is there this gives 0, for which `levelOf` returns null.
  progress: () => trial().campInfo?.getNowLevelId() ?? 0,
  report: (report, { passLv }) => trial().runs.fight(report, passLv),
  wayBack: () => backToTrials('campTrial'),
});
