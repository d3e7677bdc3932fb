/** What stands below the points. `{date}` is the last day to spend them. */
export const noticeTexts = {
  title: {
    en: "Start Enjoying Your Rewards Points!",
    km: "ចាប់ផ្ដើមរីករាយជាមួយពិន្ទុរង្វាន់របស់អ្នក!",
    fr: "Profitez de vos points de fidélité !",
    id: "Mulai Nikmati Poin Hadiah Anda!",
    ja: "リワードポイントを楽しみましょう！",
    ko: "리워드 포인트를 즐겨 보세요!",
    th: "เริ่มสนุกกับคะแนนสะสมของคุณ!",
    vi: "Hãy tận hưởng điểm thưởng của bạn!",
    zh: "开始享受您的奖励积分吧！",
  },
  message: {
    en: "Redeem them before they expire to unlock coupon vouchers or convert them into lucky draw entries for a chance to win exciting prizes. Don’t miss out – points expire on {date}!",
    km: "សូមប្ដូរពិន្ទុមុនពេលផុតកំណត់ ដើម្បីទទួលបានគូប៉ុង ឬប្ដូរជាឱកាសចាប់រង្វាន់ឈ្នះរង្វាន់ជាច្រើន។ កុំឲ្យខកខាន – ពិន្ទុផុតកំណត់នៅថ្ងៃទី {date}!",
    fr: "Échangez-les avant leur expiration contre des bons de réduction ou des participations au tirage au sort, et tentez de gagner de superbes lots. Ne tardez pas : les points expirent le {date} !",
    id: "Tukarkan sebelum kedaluwarsa untuk mendapatkan voucer kupon atau jadikan peluang undian berhadiah menarik. Jangan sampai terlewat – poin kedaluwarsa pada {date}!",
    ja: "有効期限が切れる前に、クーポンや、豪華賞品が当たる抽選の応募券に交換しましょう。お見逃しなく。ポイントの有効期限は{date}です！",
    ko: "만료되기 전에 쿠폰으로 교환하거나 멋진 경품을 받을 수 있는 추첨 응모권으로 바꿔 보세요. 놓치지 마세요. 포인트는 {date}에 만료됩니다!",
    th: "แลกคะแนนก่อนหมดอายุเพื่อรับคูปองหรือสิทธิ์ลุ้นรางวัลใหญ่ อย่าพลาด คะแนนจะหมดอายุในวันที่ {date}!",
    vi: "Hãy đổi điểm trước khi hết hạn để nhận phiếu giảm giá hoặc lượt quay số trúng những giải thưởng hấp dẫn. Đừng bỏ lỡ – điểm hết hạn vào ngày {date}!",
    zh: "请在积分过期前兑换优惠券，或换取抽奖机会，赢取精彩奖品。别错过——积分将于{date}到期！",
  },
};
