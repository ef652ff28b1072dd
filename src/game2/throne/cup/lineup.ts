import { getInstance2 } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { HeroDmblCMD } from '../../../game/common/HeroDmblCMD.ts';
import { byPower, firstOf } from '../../../game/lineup/draft/oneKey.ts';
import { defenceLineup, leadTalismans, mainGrid } from '../../../game/lineup/modes/owned.ts';

/** The number by which the lead character's talismans know this line-up. */
export const CUP_LINEUP = 22;

const cup = () => getInstance2('TeamZBService');
const talismans = leadTalismans(CUP_LINEUP);

/** The line-up with which the player fights for his team. It has no support hero. */
export const cupLineup = defenceLineup(HeroDmblCMD.HEROZDZBS, {
  guardKey: HeroDmblCMD.HEROZDZBS,
  talismanKind: CUP_LINEUP,
  title: () => T.ZUDUIZHENGBASAI,
  hasSupport: () => false,
  fallback: mainGrid,
  candidates: (heroes) => firstOf(byPower(heroes), false),
  maySave: () => cup().mayChangeLineup(),
  told: () => cup().told,
  record: () => cup().deployModel,
  store: (record) => cup().setDefenseMsg(record),
  machine: { store: (record) => cup().setDefenseMsg(record), mayChange: () => cup().mayChangeLineup() },
  talismans: {
    ...talismans,
    open(editor) {
      if (cup().mayChangeLineup()) talismans.open(editor);
    },
  },
});
