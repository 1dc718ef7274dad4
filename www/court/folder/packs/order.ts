// Packs are read from the front, two or three memorials a quarter. Saves know a memorial by its id, and players meet them in
// this order, so neither ever changes.

const PACKS: readonly (readonly [prefix: string, stems: string])[] = [
  ['z_more_qf_', 'huang wang jang shi kulong jushi suoshi diao lingshi gongli'],
  [
    'z_more_sh_',
    'sanxiang bianhua yanke liumins kaihai kuangshui qingzhang weisuohu zhaofu zonglu sili jingcha huangzhuang keju2 liaoxiang yimin huanghe caoyun bianshi shemi',
  ],

  ['z_more_jz_', 'bianjing junqi mubing tuntian maozheng'],
  ['z_more_zai_', 'dizhen huangchong yibing han shuihuan'],
  ['z_more_rs_', 'quebu chaju qianzhuan dingyou'],
  ['z_more_sf_', 'zhaoyu qiushen lvli'],
  ['z_more_gg_', 'waiqi huanhuan hougong'],
  ['z_more_bs_', 'mashi hushi'],
  ['z_more_hk_', 'wokou haifang'],
  ['z_more_fs_', 'gongshi suifu'],
  ['z_more_zf_', 'yuzhi'],
  ['z_more_kc_', 'kaoguan'],
  ['z_more_cy_', 'helu'],
  ['z_more_yk_', 'si'],
  ['z_more_kj_', 'sikuang'],
  ['z_more_qf_', 'xiangrui fengshui qingan'],

  ['z_more_ql_', 'taicang juane buqi'],
  ['z_more_hf_', 'dikou'],
  ['z_more_bs_', 'chama'],
  ['z_more_cy_', 'caozu'],
  ['z_more_yk_', 'wojia'],
  ['z_more_kj_', 'kuangzai'],
  ['z_more_kc_', 'nanbei wuju'],
  ['z_more_wq_', 'fengjue'],
  ['z_more_hg_', 'neishutang'],
  ['z_more_zf_', 'lumi'],
  ['z_more_hk_', 'chongming'],
  ['z_more_fl_', 'huopao'],
  ['z_more_qf_', 'cixiang qingguan suanming maguan gaozhuang'],
  ['z_more_sh_', 'yinzhen yibing2 junxu jihuang zhihe zhengli baojia yanshu tunwe minbian xiujian'],

  ['z_more_qf_', 'shiwu shangshu xianling zhixian gaoming gaozhuang2 shenxian'],
  ['z_more_sh_', 'liaodong shanxi liumin2 zeikou liaoer xiangyang huguo'],
  ['z_more_gg_', 'xuanfei taifei'],
  ['z_more_hg_', 'zhifang'],
  ['z_more_zf_', 'jiufan'],
  ['z_more_hk_', 'yanhai'],
  ['z_more_fl_', 'chuanjiao'],
  ['z_more_bs_', 'hushi2'],
  ['z_more_sh_', 'shuidian yaoyi yanshang cangchu didao'],

  ['z_more_zz_', 'jiaozei chengchi xiangyong liangcao shangci fangbian'],
  ['z_more_dz_', 'huxu gongjie menhu baochao'],
  ['z_more_qf_', 'caiyi shuoshu xunzi zhengnu xiuguan'],
  ['z_more_zai_', 'fengbao shuang huo'],
  ['z_more_rs_', 'zhishi qian zhuan'],
  ['z_more_sf_', 'yuanan yanguan'],
  ['z_more_ql_', 'shuibao neibao'],
  ['z_more_zf_', 'fanwang'],
  ['z_more_hk_', 'shuishi'],
  ['z_more_fl_', 'maoyi'],
  ['z_more_bs_', 'maoyi2'],
  ['z_more_qf_', 'hecheng fengshui2'],

  ['z_more_a', '01 02 03 04 05 06 07 08 09 10 11 12 13 14 15 16 17 18 19 20 21 22 23 24 25 26 27 28 29 30'],
  ['z_more_b', '01 02 03 04 05 06 07 08'],

  ['z_more_c', '01 02 03 04 05 06 07 08 09 10 11 12 13 14 15 16 17 18 19 20 21 22 23 24 25 26 27 28 29 30 31 32 33 34 35 36 37 38 39 40'],

  [
    'z8_qf_',
    'migua bailu laotai jushou shenxian maogong gouyao kuqi miaosheng yangshi shengou xianqin dapao zhaoxue laoma shen guagua gou baozhi yin xuanguan ming shangbiao ku miao bai qing jian lao shao ding he xia mou zhi',
  ],
  [
    'z8_sh_',
    'liaoxiang junxiang huanghe kuangshui zonglu yanzheng huangce caoyun qingzhang jibing shuishi tuntian minbian jiuhuang shangshui yanyi qianfa hegong haitang bingyi dingyin shangmin shuitian nongqi shuili yaoyi shizhen jiexiang lianbing haifang bianli junqi zhenji huang shui',
  ],
]
export const ORDER: readonly string[] = PACKS.flatMap(([prefix, stems]) => stems.split(' ').map((stem) => prefix + stem))
