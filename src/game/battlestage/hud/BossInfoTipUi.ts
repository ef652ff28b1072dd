import { MsgCMD } from '../../../core/events.ts';
import { Message, type Received } from '../../../core/Message.ts';
import { registerView } from '../../../core/registry.ts';
import { timer } from '../../../engine/timer.ts';
import { whilePressed } from '../../../ui/tools/hold.ts';
import { narrowTo } from '../../../ui/tools/nodes.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { DBCMD, DBManager } from '../../../ui/widgets/DB.ts';
import type { FightNpcInfo } from '../../battle/core/FightNpcInfo.ts';
import type { Skill } from '../../battle/core/vocabulary.ts';
import type { FightService } from '../../battle/FightService.ts';
import { fightTypeOf } from '../../battle/fightTypes.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    /** `x` is the middle of the skill on the stage. */
    SHOW_SKILL_TEXT: { x: number; text: string } | undefined;
  }
}

class BossInfoTipItem extends sceneItem('Fight/BossInfoTipItem')<Skill> {
  constructor() {
    super();
    whilePressed(
      this,
      () => this.#explain(),
      () => Message.send(MsgCMD.SHOW_SKILL_TEXT),
    );
  }
  #explain(): void {
    const { name, text } = this.data;
    const { x } = this.localToGlobal({ x: this.width / 2, y: 0 });
    Message.send(MsgCMD.SHOW_SKILL_TEXT, { x, text: `${name}：${text}` });
  }

  override dataChange({ id, icon, castType, name }: Skill): void {
    this.x_icon.skin = icon;
    this.x_name.text = name;
    this.x_skillType.skin = `Hero/img_tips${id > 1 ? castType : 3}.png`;
  }
}

/** Ms for which the pop-up shows in a mode that fights on and on by itself. */
const UNATTENDED = 2000;

interface Introduction {
  boss: Readonly<FightNpcInfo>;
  service: FightService;
}

/** Introduces the boss before the first round. The fight waits until it closes. */
export class BossInfoTipUi extends smallPanel('Fight/BossInfoTips')<Introduction> {
  override initData({ boss, service }: Introduction): void {
    const figure = this.x_heroBox.addChild(DBManager.createDragonByName(boss.action));
    Object.assign(figure, { x: this.x_heroBox.width / 2, y: this.x_heroBox.height, scaleX: -1.4, scaleY: 1.4 });
    figure.play(DBCMD.STAND);
    this.x_nameLab.text = `${boss.name}  Lv.${boss.lv}`;
    narrowTo(this.x_list, Math.min(boss.showSkill.length, 4) * 118 - 12);
    EuiUtil.setListData(this.x_list, BossInfoTipItem, boss.showSkill);
    this.addMessage(MsgCMD.SHOW_SKILL_TEXT);
    if (fightTypeOf(service.fightType).isContinuous?.()) timer.once(UNATTENDED, this, this.cost);
  }

  override recvMsg(...[cmd, skill]: Received): void {
    if (cmd !== MsgCMD.SHOW_SKILL_TEXT) return;
    this.x_skillInfoBox.visible = skill !== undefined;
    if (!skill) return;
    this.x_skillLab.text = skill.text;
    this.x_tanImg.x = this.x_skillInfoBox.globalToLocal({ x: skill.x, y: 0 }).x;
  }

  /** The fight goes on at the end of this frame, because what closed the pop-up may still be changing the screen. */
  override removeViewHandler(): void {
    const { service } = this.data;
    timer.callLater(service, () => {
      service.startAni();
      service.testUpDate();
    });
  }
}
registerView('BossInfoTipUi', BossInfoTipUi);
