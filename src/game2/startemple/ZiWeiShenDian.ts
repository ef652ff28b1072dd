/*
 * Draws the star temple's main page and leads from it to the temples, the endless bosses and the
 * star maps. The page keeps no state: recvMsg reads it all anew from the services, first from
 * init, then on each listed message and at the change of day. Before a temple or boss panel opens,
 * its type is stored in the service, because the panel is handed nothing else.
 */
import { MsgCMD } from '../../core/events.ts';
import { getInstance, getInstance2, registerView } from '../../core/registry.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { family } from '../../engine/family.ts';
import { HeroConfig } from '../../game/hero/HeroConfig.ts';
import { showRules } from '../../game/lead/showLead.ts';
import { fillIn } from '../../ui/TipsControl.ts';
import { onTap } from '../../ui/tools/onTap.ts';
import { sceneView } from '../../ui/views/scenes.ts';
import { BOSSES, isDayOf, TEMPLES } from './rules.ts';
import { starMapChanges } from './starmap/changes.ts';
import { bossOf, daysInWords } from './temples.ts';

const temple = () => getInstance2('ZiWeiShenDianService');
const copy = () => getInstance2('ShenDianCopyService');
const boss = () => getInstance2('WjSdBossService');
const views = () => getInstance('ViewControl');

function openTemple(type: number): void {
  copy().copyType = type;
  views().addPanel(copy());
}
/**
 * A refused boss leaves wjsdIndex as it was. Otherwise the index must be set before the panel is
 * added, since the boss page reads its levels, record and open day through it.
 */
function openBoss(type: number): void {
  if (!boss().isCanOpen(true)) return;
  boss().wjsdIndex = type;
  views().addPanel(boss());
}

/** The star temple: its three temples, the endless bosses, and the way to the star maps. */
export class ZiWeiShenDian extends sceneView('Game2/ZiWeiShenDian/ZiWeiShenDian') {
  override init(): void {
    onTap(this.x_explain, () => showRules(T.ZWSD_RULES));
    onTap(this.x_mapBtn, () => views().addPanel(getInstance2('HuanYuXingPanService')));
    // Palaces and temples are matched by position: the first x_temple node opens TEMPLES[0]. A new
    // temple therefore needs its node at the same place in the family.
    for (const [i, palace] of family(this, 'x_temple').entries()) onTap(palace, () => openTemple(TEMPLES[i]!));
    for (const type of BOSSES) onTap(this[`x_boss${type}`], () => openBoss(type));
    this.recvMsg();
  }
  override addViewHandler(): void {
    const events = [MsgCMD.ZWSD_MSG, MsgCMD.ZWSD_CHALLENGE, MsgCMD.ZWSD_FIRSTRECIVE, ...starMapChanges];
    this.addMessage(...events);
    // Open days and the temples' dots depend on the weekday, so a page left open past midnight
    // must be drawn again without any message.
    TimeUtil.pushZeroPointFunction(this.recvMsg, this);
  }

  override recvMsg(): void {
    this.x_mapRed.visible = [1, 2, 3].some((map) => temple().hyxpRed(map));
    for (const type of TEMPLES) {
      // A true isLock counts as reached here, whatever its name suggests. The last such floor in
      // the order of getArr is named, so that list has to run from the lowest floor up. Without
      // one the text is cleared.
      const last = copy()
        .getArr(type)
        .findLast(({ openCondition }) => copy().isLock(openCondition));
      this[`x_reached${type}`].text = last ? fillIn(T.ZWSD_REACHED, [last.name]) : '';
      // The award for a first clear can be claimed on any day, also when the temple is closed.
      this[`x_templeRed${type}`].visible = temple().copyRed(type, true) || temple().firstRed(type, true);
    }
    for (const type of BOSSES) this.#showBoss(type);
  }
  /**
   * The type is passed in every call, because levelsOf and recordOf would otherwise answer for the
   * boss on view. For the same reason the day is asked of isDayOf and not of isDayOpen. A record
   * of 0 means that no run has ended yet and gives the "never" text.
   */
  #showBoss(type: (typeof BOSSES)[number]): void {
    const guardian = bossOf(boss().levelsOf(type)[0]?.npc);
    const level = boss().recordOf(type);
    this[`x_bossHead${type}`].skin = guardian ? HeroConfig.getIcon(guardian.heroId) : '';
    this[`x_bossName${type}`].text = guardian?.name ?? '';
    const isOpen = isDayOf(type, TimeUtil.getWeek());
    this[`x_bossDays${type}`].text = isOpen ? T.ZWSD_OPEN_TODAY : fillIn(T.ZWSD_DAYS, [daysInWords(type)]);
    this[`x_bossBest${type}`].text = level ? fillIn(T.ZWSD_BEST, [level]) : T.ZWSD_NEVER;
  }
}
registerView('ZiWeiShenDian', ZiWeiShenDian);
