/**
 * Holds the headline of a donation in nine languages, each with an {amount} placeholder that must
 * keep its name.
 */
export const donatedTexts = {
  title: {
    en: "You made a {amount} donation to",
    km: "អ្នកបានបរិច្ចាគ {amount} ជូន",
    fr: "Vous avez fait un don de {amount} à",
    id: "Anda berdonasi {amount} kepada",
    ja: "{amount}を寄付しました。寄付先：",
    ko: "{amount}를 기부하셨습니다. 기부처:",
    th: "คุณบริจาค {amount} ให้",
    vi: "Bạn đã quyên góp {amount} cho",
    zh: "您已捐赠 {amount} 给",
  },
};
