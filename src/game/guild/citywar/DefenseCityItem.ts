/*
 * Draws one city on the map of its state and opens the city's panel on a tap. The constructor sets
 * what never changes, while refresh redraws what depends on the holder and on reach, then runs
 * showGarrison and upDate, which can also be called alone. The item keeps only its table row. Who
 * holds the city and how strong it is are read from the DefenseService at each call, so a change
 * shows only after the next one.
 */
import { getInstance, makeView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import { FrameAnimation } from '../../../engine/FrameAnimation.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneNode } from '../../../ui/views/scenes.ts';
import { isMember } from '../hall/membership.ts';
import { cityPicture, flagOf } from './flags.ts';
import type { CityRow } from './records.ts';
import { truceTime } from './settings.ts';

const FULL_BAR = 122;
const FRAME = 85;
const TIP_NO_GUILD = 213;
const sign = { open: 'Defense/defense_img1.png', closed: 'Defense/defense_img2.png' } as const;

const war = () => getInstance('DefenseService');

/** A city on the map of its state, with the guild that holds it and the strength that it has left. */
export class DefenseCityItem extends sceneNode('Defense/DefenseCityItem') {
  readonly city: CityRow;

  constructor(city: CityRow) {
    super();
    this.city = city;
    this.mouseThrough = true;
    this.x_city.skin = cityPicture(city.lv);
    this.x_name.text = city.name;
    this.x_proLab.text = T.MIANZHANSHIJIAN;
    const fight = this.x_fight.addChild(new FrameAnimation('Defense/zhandouzhong.json'));
    fight.interval = FRAME;
    fight.play();
    onTap(this.x_touchImg, () => {
      if (isMember()) getInstance('ViewControl').addSmallPanel(makeView('DefensePanel', city));
      else TipsControl.showById(TIP_NO_GUILD);
    });
    this.refresh(false);
  }

  refresh(isReachable: boolean): void {
    const { id } = this.city;
    // A city has a holder, or guards, or neither entry, in which case the name stays empty. Reach
    // matters only for cities of others: an own city hides the sign and is never grey.
    const [held, guards, isOwn] = [war().getById(id), war().getByIdNpc(id), war().getCityOccupy(id)];
    this.x_aName.text = held?.alliance_name ?? (guards ? T.DEFENSE_FROM_GUARDS : '');
    this.x_auditBox.visible = held !== undefined;
    this.x_auditDb.skin = flagOf(isOwn);
    this.x_audit.text = held?.identification ?? '';
    this.x_img.visible = !isOwn;
    this.x_img.skin = isReachable ? sign.open : sign.closed;
    this.x_city.gray = !isReachable && !isOwn;
    this.showGarrison();
    this.upDate();
  }
  showGarrison(): void {
    this.x_zsImg.visible = war().garrisons.isWanted(this.city.id);
  }

  /** Called once a second. */
  upDate(): void {
    const { id } = this.city;
    const [held, guards] = [war().getById(id), war().getByIdNpc(id)];
    // A truce needs a holder, so guards get 0. Taken at 1000 with a truce of 600, a city at 1400
    // has 200 left; from 1600 on the countdown is hidden.
    const left = held ? held.occupy_time + truceTime() - TimeUtil.now() : 0;
    const isSafe = left > 0;
    this.x_proImg.visible = this.x_proTimeBox.visible = isSafe;
    if (isSafe) this.x_proTimeLab.text = time(left);
    const hp = held?.getHp() ?? guards?.getHp() ?? 100;
    // Guards who have lost nothing aren't fighting.
    this.x_fight.visible = !isSafe && (held ? held.isFight : hp < 100);
    this.x_hpNum.text = `${hp}%`;
    // With 50% left the bar is 122 * 50 / 100 = 61 wide.
    this.x_hpImg.width = (FULL_BAR * hp) / 100;
  }
}
