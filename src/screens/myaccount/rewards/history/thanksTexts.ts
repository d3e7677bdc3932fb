/**
 * Holds the sentence that thanks a donor in nine languages, by text name and then by language
 * code.
 */
export const thanksTexts = {
  thanks: {
    en: "Thank you for your donation!",
    km: "សូមអរគុណសម្រាប់ការបរិច្ចាគរបស់អ្នក!",
    fr: "Merci pour votre don !",
    id: "Terima kasih atas donasi Anda!",
    ja: "ご寄付ありがとうございます！",
    ko: "기부해 주셔서 감사합니다!",
    th: "ขอบคุณสำหรับการบริจาคของคุณ!",
    vi: "Cảm ơn bạn đã quyên góp!",
    zh: "感谢您的捐赠！",
  },
};
