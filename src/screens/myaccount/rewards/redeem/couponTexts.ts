/**
 * Holds, in nine languages, the sentence that tells where a redeemed coupon is found; the outer
 * key names the text, the inner ones the language.
 */
export const couponTexts = {
  find_redemptions_from_my_rewards: {
    en: 'You can find the coupon in "My Reward" section.',
    km: "អ្នកអាចរកគូប៉ុងនេះបាននៅក្នុងផ្នែក «រង្វាន់របស់ខ្ញុំ»។",
    fr: "Vous retrouverez le bon dans la rubrique « Mes récompenses ».",
    id: 'Anda dapat menemukan kupon di bagian "Hadiah Saya".',
    ja: "クーポンは「マイリワード」で確認できます。",
    ko: '쿠폰은 "내 리워드"에서 확인할 수 있습니다.',
    th: "คุณดูคูปองได้ในส่วน “รางวัลของฉัน”",
    vi: "Bạn có thể xem phiếu giảm giá trong mục “Phần thưởng của tôi”.",
    zh: "您可以在“我的奖励”中找到该优惠券。",
  },
};
