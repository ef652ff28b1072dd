/*
 * Shows a guild's badge, name and facts, then its two texts, above the button to apply.
 */
import { button, group, hbox, inset, label, popup, text } from '../../../kit/index.ts';
import { guildBadge } from '../../../shared/guildBadge.ts';

/**
 * Only the value carries a name, as the caption never changes. The value follows its caption at a
 * gap of 6, so captions of different lengths need no places of their own; the x values 146 and 300
 * make the two columns.
 */
const fact = (caption: string, as: string, words: string, x: number, y: number) =>
  hbox('', [text(caption, 'caption'), label(as, words, 'strong')], { x, y, gap: 6 });

/** A guild, as those see it who may join. */
export default popup({ title: '公会详情', foot: [button('x_btn', 'yellow', '申请加入')] }, [
  group(
    [
      guildBadge({ w: 112, x: 8, y: 0 }),
      label('x_name', '四海同心盟', { style: 'name', tone: 'title', color: '#2f3534', x: 146, y: 4 }),
      fact('等级:', 'x_lv', '10', 146, 46),
      fact('成员:', 'x_num', '25/25', 300, 46),
      fact('加入战力:', 'x_power', '1286万', 146, 78),
      fact('加入方式:', 'x_audit', '需要会长批准', 146, 108),
    ],
    { w: 488, h: 132 },
  ),
  inset([
    text('宣言', 'caption'),
    label('x_manifesto', '四海之内皆兄弟，来者都是客。每日建设，共闯试炼。', { lines: 2 }),
    text('门规', 'caption'),
    label('x_rule', '七日未上线者，请恕我们先把位置让给新人。', { lines: 2 }),
  ]),
]);
