/** What the governors of `province` write of its disaster, or of its unrest. */
type Alarm<T> = (province: string, woe: T) => string

export const STRICKEN: readonly Alarm<string>[] = [
  (province, disaster) =>
    `臣等合奏：${province}${disaster}，禾稼无收。臣草疏时米价二两一石，封疏时又涨一钱。民剥树皮，皮尽则锯其干；北乡锯木的人，近日改拿刀了。一省之患，终为天下之患，伏乞速赈。`,
  (province, disaster) =>
    `${province}自报${disaster}以来，村口老树无皮，高及人肩；肩以上还青着，够不到。粮价腾贵，草根论斤。夜里有人叩大户的门借粮，不写借据。一隅不救，四方效之，臣不敢缓奏。`,
  (province, disaster) =>
    `${province}抚按会奏：${disaster}之后，饿者食草与土，斗米千钱。昨获劫粮者九人，解其囊，都是糠；审其户籍，去年都是完粮之户。今日一省之饥，便是来日天下之乱。`,
  (province, disaster) =>
    `${province}抚按急奏：自${disaster}以来，官道两旁的树只剩木头。饥民剥皮原有规矩，一家一棵，先系草绳；近日草绳也被人吃了。粮价无人再问。一省若溃，不止一省。`,
  (province, disaster) =>
    `${province}抚按谨奏：${disaster}以来，生员卖书换粮，书论斤，粮论把。昨有饥民百人伏于衙前，不言不动，臣令人去扶，扶起九十六人，余下的不必扶了。此患必及四邻，伏乞天恩。`,
  (province, disaster) =>
    `${province}抚按急奏：自${disaster}以来，县学廊下放满空担子，都是出境换粮的人寄下的，说换到了便回来取。至今取走两副。大户已在墙头堆石。饥民若成乱民，石头不够用，伏乞发赈。`,
  (province, disaster) =>
    `${province}抚按谨奏：${disaster}以来，城里的狗先没了，夜里安静。买米的人少了，卖锅的人多了。臣劝大户出粟，大户请臣到后院看仓：空的，只卧着一只猫。富者亦饥，贫者不知何往，伏乞速赈。`,
  (province, disaster) =>
    `${province}抚按会奏：${disaster}之后，粥厂开了三处，日日以稀稠相争。臣亲自执勺，筷子立不住；次日添米，米只够添一日。来领粥的有邻县快手，穿着号衣排队。公差亦饥，便没有人守仓了，伏乞发米。`,
  (province, disaster) =>
    `${province}抚按急奏：自${disaster}以来，乡塾只教一件事：哪几种草吃了不死。先生写在墙上，来抄的比从前抄文章的还多。第四行昨日涂去了，试它的人已经下葬。伏乞速赈，勿使先生再往下写。`,
]
/** Nobody starves yet. */
export const STRAITENED: readonly Alarm<string>[] = [
  (province, disaster) =>
    `${province}抚按谨奏：${disaster}，禾稼减了三成。百姓家中尚有存粮，已有人家把两顿并作一顿。米价涨得不快，只是日日在涨。此时赈之，费省而事易，伏乞早发。`,
  (province, disaster) =>
    `${province}抚按会奏：${disaster}以来，官道上还没有流民，只是赶集的人少带了钱，多带了口袋。仓中尚支得一季。臣等不敢夸大，亦不敢不报。`,
  (province, disaster) =>
    `${province}抚按急奏：${disaster}，受灾七县，重者一县。里长来报，先说尚可，说到第三件，自己坐了下来。及今发粟，一石可当来年三石。`,
  (province, disaster) =>
    `${province}抚按谨奏：${disaster}之后，集上卖鸡的忽然多了，卖的都是还在下蛋的。蛋若也没有了，明年便不止是歉收，伏乞早议赈济。`,
  (province, disaster) =>
    `${province}抚按会奏：${disaster}之后，乡间嫁娶如常，只是席上少了两道菜，吹打的少了两人。媒人来问可否改期，臣答不出。此时发粟，还不必多发，伏乞早定。`,
  (province, disaster) =>
    `${province}抚按谨奏：${disaster}以来，米铺照旧开门，只肯按升卖了。有老农来问官府收不收狗，说看门不必两只。民未饥而先省，省到无可省，便迟了。`,
  (province, disaster) =>
    `${province}抚按急奏：${disaster}，各县的申文都写「尚可支持」，送申文的差役却都在驿站多讨一顿饭。臣不敢照抄那四个字，伏乞及早发粟。`,
]
/** Few die of it yet. */
export const AILING: readonly Alarm<string>[] = [
  (province, plague) =>
    `${province}抚按谨奏：${plague}，病者十之一二，多能自愈。只是病家不敢说病，说是走亲戚去了；走亲戚的一多，街坊便都明白。此时施药，一剂可当来月十剂，伏乞早发。`,
  (province, plague) =>
    `${province}抚按会奏：${plague}以来，药铺门口的人，比米铺门口多了。棺铺尚无生意，掌柜的却在刨板。臣等请先发药材、石灰，叫他的板白刨。`,
  (province, plague) =>
    `${province}抚按急奏：${plague}，各县只闭了几条巷子。巷口有人日日送饭，搁下便走，隔着墙数里头答应的声音，至今没有少。请趁其未出巷口，遣医给药。`,
]
export const PLAGUED: readonly Alarm<string>[] = [
  (province, plague) =>
    `${province}${plague}，十村九闭。碾子停了半月，雀把缝里的谷壳也啄净了。米价一月三倍，活着的剥树皮；药铺改卖棺钉，也缺货。近有人专劫空屋，劫完，自己也没有走出来。疫不问省界，伏乞速赈。`,
  (province, plague) =>
    `${province}抚按谨奏：${plague}以来，各县报死者，都用「约」字；近日连写「约」字的人也没有了。粮锁在死人家里，无人敢取，饥民拔草根煮药渣，米价十倍。昨获盗四名，赃物是四张门板：他们要埋人。此患沿官道而走，比驿马快。`,
  (province, plague) =>
    `${province}抚按会奏：${plague}之后，有田无人，有人无粮，斗米千钱，树皮论斤。敢进村收粮的只有盗贼。臣开仓放粥，来领的三成，余者在家，叫不应。一省如此，邻省已在数自己的井。`,
  (province, plague) =>
    `${province}抚按急奏：${plague}入城第十二日，更夫死了三个，夜里没有人报时，只听见各家数咳嗽。臣令沿街撒灰，晨起看脚印，一日比一日稀。药材、石灰、米，三样俱缺，乞先发其一。`,
  (province, plague) =>
    `${province}抚按谨奏：${plague}以来，城门照旧开着，无人进，也无人拦着不许出。守门军十六名，今存五名，仍按十六名的位子站，中间空着。邻府已断路，粮也随路断了。伏乞遣医，并给护粮之兵。`,
  (province, plague) =>
    `${province}抚按会奏：${plague}，医户十九家，只剩一位还坐堂，方子只开一味：离远些。百姓信他，散入山野，饥者与病者遂走在一条路上。请于要道设棚，给粥，也给他们一个停下来的地方。`,
]
export const RESTLESS: readonly Alarm<number>[] = [
  (province, unrest) =>
    `${province}盗贼蜂起，饥民附之，白昼劫粮于市（动乱${unrest}）。县门闭了十一日，城外叫骂的，城内多半叫得出小名。一省不宁，祸及天下，乞早定赈剿。`,
  (province, unrest) =>
    `${province}州县多闭城门（动乱${unrest}）。贼入村不问人，只问仓；饥民争着带路。昨擒其一渠，搜出县衙腰牌一面，是前年裁汰的快手。臣恐其所过之省，处处有旧同僚。`,
  (province, unrest) =>
    `${province}饥民从贼，如赶集（动乱${unrest}）。官军至，满山都是锄地的；官军去，锄头还在，人不在。富室皆徙入城，城中粮又减。一省糜烂，邻省便是下一省。`,
  (province, unrest) =>
    `${province}急报：饥民三千夺了县仓（动乱${unrest}）。先开仓，后立誓，誓词只有一句：今日先吃饱。明日怎么办，没有人问。城中罢市，四乡闭门。此火不扑，必过省界。`,
  (province, unrest) =>
    `${province}抚按会奏：饥民聚为寇，乡兵三百往剿，归来一百二十，说余者「留在那边吃饭」（动乱${unrest}）。贼营一日两粥，官军一日一粥。再遣，仍是替他添人。一省之乱，天下都在看。`,
  (province, unrest) =>
    `${province}急报：有众二千据山立寨，寨门贴的告示，抄的是先朝的免粮诏（动乱${unrest}）。饥民说，官府没有照办，他们照办了。已有三县来投。若待其抄到第二道，臣等无诏可读矣，乞早定剿抚。`,
  (province, unrest) =>
    `${province}急报：有众千余夜入县城（动乱${unrest}），没有伤人，先到户房，把欠册抱出来烧了。烧完有人记起，自家的田契也夹在里头，坐在灰边哭。他处闻之，必来效法，乞早定赈剿。`,
  (province, unrest) =>
    `${province}抚按急奏：盗贼据了三处驿站（动乱${unrest}），照旧接送过客，只收粮，不收牌。臣的急递也在那里换的马，马喂得比从前饱。驿路既在贼手，此疏迟早全凭他们，乞早定剿抚。`,
  (province, unrest) =>
    `${province}东县报贼三千，西县报贼三万（动乱${unrest}）。臣遣人去数，原是一处的人：饿时三千，开了仓便是三万。今各县闭仓则民从贼，开仓则贼更多，臣不知如何是好，乞早定赈剿。`,
]
