/** The least that can be donated. */
export const startingAtTexts = {
  starting_at: {
    en: "Starting at just {amount} (equivalent to {points} points).",
    km: "ចាប់ពីត្រឹមតែ {amount} (ស្មើនឹង {points} ពិន្ទុ)។",
    fr: "À partir de {amount} seulement (soit {points} points).",
    id: "Mulai dari {amount} saja (setara {points} poin).",
    ja: "わずか{amount}（{points}ポイント相当）から。",
    ko: "단 {amount}부터 ({points}포인트 상당).",
    th: "เริ่มต้นเพียง {amount} (เทียบเท่า {points} คะแนน)",
    vi: "Chỉ từ {amount} (tương đương {points} điểm).",
    zh: "仅需 {amount} 起（相当于 {points} 积分）。",
  },
};
