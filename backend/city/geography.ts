/** Latitude and longitude. */
export type Point = [number, number];

/**
 * The kind sets the size of a road's label and the zoom from which it shows: labels.ts starts
 * highways at 12, boulevards at 14, avenues at 15 and streets at 16. No record of roadTable has
 * the kind street.
 */
export type RoadKind = "highway" | "boulevard" | "avenue" | "street";

/**
 * A name is not a key: Tonle Bassac, Stung Meanchey and Chbar Ampov each stand for two quarters,
 * and Mekong for two waters. Code that wants one entry a name has to filter, as quartersByName
 * does.
 */
export interface Named {
  name: string;
  khmer: string;
}

export interface Road extends Named {
  kind: RoadKind;
  /**
   * In order along the road: each neighbouring pair makes one straight piece, so five points give
   * four pieces, and swapping two points would bend the road back on itself.
   */
  points: Point[];
}

/** The streets of a quarter lie evenly between its four sides. */
export interface Quarter extends Named {
  /** North-west, north-east, south-east, south-west. */
  corners: Point[];
  /** The streets from west to east, from the north; and those from north to south, from the west. */
  across: string[];
  /**
   * The number of names sets the grid: three streets here make four columns. The list may be
   * empty, as for Tumnob Tuek, which then has a single column. But across needs at least one name,
   * because businesses in landmarks.ts takes a remainder by its length, and a remainder by zero is
   * NaN.
   */
  down: string[];
}

/**
 * In the records below, the first point of an outline is not repeated at the end, so whoever uses
 * one has to join the last point to the first.
 */
export interface Area {
  /**
   * Not checked at load. In buildings.ts, fillBlock keeps a house where groundAt finds the kind
   * land or finds nothing, so another word here clears the ground of houses.
   */
  kind: string;
  points: Point[];
}

// The crossings of the main roads, which the quarters between them share.
const crossings = `
monivongNorth 11.5843 104.917
station 11.5717 104.9186
monivongKrom 11.569 104.9191
monivong178 11.5645 104.9201
monivongSihanouk 11.5573 104.9217
monivongMao 11.5418 104.9276
monivongBridge 11.5302 104.9345
norodomNorth 11.572 104.9238
norodom178 11.5645 104.9258
norodom240 11.5605 104.927
independence 11.5564 104.9282
norodomMao 11.5407 104.9306
quayNorth 11.5842 104.9203
quay106 11.5735 104.9283
quay178 11.565 104.9333
quay240 11.56 104.9356
sothearosSihanouk 11.5553 104.935
sothearosSouth 11.5415 104.934
nehruRussian 11.5722 104.91
nehruKrom 11.5672 104.9095
monirethSihanouk 11.5548 104.9085
sihanouk143 11.5561 104.915
monirethMao 11.547 104.9052
mao143 11.5412 104.917
maoKrom 11.5633 104.899
maoMiddle 11.556 104.9018
maoRussian 11.5697 104.8988
ringRussian 11.5668 104.888
ringKrom 11.561 104.8891
ringMonireth 11.5408 104.8993
ring163 11.531 104.919
russianWest 11.56 104.872
airportGate 11.5555 104.856
monirethWest 11.53 104.885
kork70 11.585 104.906
kork289 11.586 104.893
thmey1019 11.5855 104.879
thmeyWest 11.585 104.86
tompunWest 11.515 104.896
tompunMiddle 11.513 104.923
tompunEast 11.513 104.935
keoWest 11.608 104.889
keoRiver 11.606 104.903
ampovBridge 11.5291 104.9398
ampovMarket 11.5315 104.946
ampovEast 11.529 104.96
changvarBridge 11.5885 104.9252`;

/**
 * Cells are kind, name, Khmer name and points. A point is the name of a crossing or a latitude and
 * longitude. A line that goes on must be indented by exactly two spaces, since read turns the line
 * break and those two into one space, even in the middle of a pair. Where roads meet away from a
 * named crossing, the same digits stand in both records, as 12.05 105.06 does for National Roads 6
 * and 7.
 */
const roadTable = `
boulevard | Monivong Blvd | មហាវិថីព្រះមុនីវង្ស | monivongNorth, station, monivongKrom, monivong178,
  monivongSihanouk, monivongMao, monivongBridge
boulevard | Norodom Blvd | មហាវិថីព្រះនរោត្តម | 11.5751 104.923, norodomNorth, norodom178,
  norodom240, independence, norodomMao, 11.5338 104.9324
boulevard | Sisowath Quay | មហាវិថីព្រះស៊ីសុវត្ថិ | quayNorth, 11.5815 104.9227, quay106, 11.569
  104.9313, quay178, quay240, 11.5572 104.9375,
  11.5545 104.9386
boulevard | Sothearos Blvd | មហាវិថីសុធារស | 11.5683 104.9317, 11.5635 104.9323, 11.56 104.9336,
  sothearosSihanouk, sothearosSouth, 11.5338 104.9324
boulevard | Sihanouk Blvd | មហាវិថីព្រះសីហនុ | 11.5545 104.9386, sothearosSihanouk, independence,
  monivongSihanouk, sihanouk143, monirethSihanouk
boulevard | Mao Tse Toung Blvd | មហាវិថីម៉ៅ សេទុង | norodomMao, monivongMao, mao143, monirethMao,
  maoMiddle, maoKrom, maoRussian
boulevard | Russian Federation Blvd | មហាវិថីសហព័ន្ធរុស្ស៊ី | station, nehruRussian, maoRussian,
  ringRussian, 11.5628 104.8786, russianWest, airportGate
boulevard | Kampuchea Krom Blvd | មហាវិថីកម្ពុជាក្រោម | monivongKrom, nehruKrom, maoKrom, ringKrom,
  11.5628 104.8786
boulevard | Charles de Gaulle Blvd | មហាវិថីសាល ដឺហ្គោល | 11.5686 104.9192, 11.563 104.914,
  monirethSihanouk
boulevard | Monireth Blvd | មហាវិថីព្រះមុនីរ៉េត | monirethSihanouk, monirethMao, ringMonireth,
  monirethWest
boulevard | Nehru Blvd | មហាវិថីនេរូ | nehruRussian, nehruKrom, monirethSihanouk
avenue | Street 271 | ផ្លូវ ២៧១ | ringRussian, ringKrom, ringMonireth, ring163, monivongBridge
avenue | Street 178 | ផ្លូវ ១៧៨ | monivong178, norodom178, quay178
avenue | Street 240 | ផ្លូវ ២៤០ | norodom240, quay240
avenue | Street 143 | ផ្លូវ ១៤៣ | sihanouk143, mao143, ring163
avenue | Kim Il Sung Blvd | មហាវិថីគីម អ៊ីលស៊ុង | maoRussian, kork289
avenue | Street 70 | ផ្លូវ ៧០ | quayNorth, monivongNorth, kork70, kork289, thmey1019, thmeyWest
avenue | Street 182 | ផ្លូវ ១៨២ | kork70, nehruRussian
avenue | Street 1019 | ផ្លូវ ១០១៩ | thmey1019, ringRussian
avenue | Hanoi Street | ផ្លូវហាណូយ | thmeyWest, russianWest
avenue | Street 371 | ផ្លូវ ៣៧១ | ringMonireth, tompunWest, tompunMiddle, tompunEast
avenue | Street 230 | ផ្លូវ ២៣០ | maoMiddle, monirethSihanouk
avenue | Street 2011 | ផ្លូវ ២០១១ | russianWest, monirethWest
avenue | Street 2030 | ផ្លូវ ២០៣០ | thmeyWest, 11.57 104.843, airportGate
avenue | Street 801 | ផ្លូវ ៨០១ | changvarBridge, 11.573 104.937
avenue | Street 717 | ផ្លូវ ៧១៧ | ampovMarket, 11.518 104.9435, 11.518 104.957, ampovEast
avenue | Koh Pich Street | ផ្លូវកោះពេជ្រ | 11.5484 104.9345, 11.5486 104.9418, 11.5484 104.9458
highway | Hun Sen Blvd | មហាវិថីហ៊ុន សែន | ring163, tompunMiddle, 11.47 104.929
highway | National Road 1 | ផ្លូវជាតិលេខ ១ | monivongBridge, ampovBridge, ampovMarket, ampovEast,
  11.52 104.98, 11.506 105.01, 11.47 105.08, 11.27 105.28, 11.0879 105.7993, 11.07 106.17
highway | National Road 2 | ផ្លូវជាតិលេខ ២ | monivongBridge, tompunEast, 11.47 104.945, 11.3 104.87,
  10.9908 104.785
highway | National Road 3 | ផ្លូវជាតិលេខ ៣ | monirethWest, 11.515 104.865, 11.45 104.8, 10.9 104.45,
  10.6104 104.1815
highway | National Road 4 | ផ្លូវជាតិលេខ ៤ | airportGate, 11.548 104.83, 11.52 104.76, 11.4533
  104.5209, 11.25 104, 10.9 103.75, 10.6253 103.5234
highway | National Road 5 | ផ្លូវជាតិលេខ ៥ | quayNorth, 11.589 104.9146, keoRiver, 11.625 104.893,
  11.72 104.83, 12.25 104.6667, 12.5388 103.9192, 13.0957 103.2022, 13.5859 102.9737, 13.66 102.56
highway | National Road 6 | ផ្លូវជាតិលេខ ៦ | quayNorth, changvarBridge, 11.6 104.927, 11.625
  104.931, 11.75 104.95, 12.05 105.06, 12.7111 104.8887, 13.3633 103.8564, 13.5859 102.9737
highway | National Road 7 | ផ្លូវជាតិលេខ ៧ | 12.05 105.06, 12 105.46, 12.4881 106.0188, 13.5231
  105.9699`;

/**
 * The position of a record counts as well as its content. A block's seed in buildings.ts is
 * position * 1000 + its index, so Phsar Thmei, at position 1 with 12 rows of 5 columns, has the
 * seeds 1000 to 1059. A record put in before it would change the houses of the quarters after it.
 * One added at the end leaves the seeds alone, but still moves businesses in landmarks.ts, which
 * are dealt out by the number of quarters.
 */
const quarterTable = `
Srah Chak | ស្រះចក | monivongNorth, quayNorth, quay106, station | 80 84 86 88 90 92 94 96 98 102 104
  106 | 47 51 61
Phsar Thmei | ផ្សារថ្មី | station, norodomNorth, norodom178, monivong178 | 110 118 126 130 136 142
  144 148 154 172 174 | 49 53 61 67
Phsar Kandal | ផ្សារកណ្ដាល | norodomNorth, quay106, quay178, norodom178 | 110 118 126 130 136 142
  144 148 154 172 174 | 19 13 5
Chey Chumneah | ជ័យជំនះ | norodom178, quay178, quay240, norodom240 | 184 | 19
Chaktomuk | ចតុមុខ | norodom240, quay240, sothearosSihanouk, independence | 244 252 264 268 | 19 7
Boeung Raing | បឹងរាំង | monivong178, norodom178, independence, monivongSihanouk | 184 200 208 214
  240 244 252 254 258 | 63 57 51
Boeung Keng Kang 1 | បឹងកេងកងទី ១ | monivongSihanouk, independence, norodomMao, monivongMao | 278
  282 288 294 302 306 310 322 328 334 352 360 368 370 380 | 63 57 51
Tonle Bassac | ទន្លេបាសាក់ | independence, sothearosSihanouk, sothearosSouth, norodomMao | 282 294
  308 312 334 350 360 370 380 390 394 398 402 | 29 21 9
Tonle Bassac | ទន្លេបាសាក់ | sothearosSihanouk, 11.5545 104.9386, 11.5418 104.9372, sothearosSouth |
  302 322 340 362 388 | 1
Koh Pich | កោះពេជ្រ | 11.5545 104.9418, 11.5538 104.945, 11.5425 104.9466, 11.5428 104.9418 | K1 K2
  K3 K4 K5 K6 K7 | K10 K12
Monorom | មនោរម្យ | nehruRussian, station, monivongKrom, nehruKrom | 114 118 122 | 169 161 139 117
  113 109 107
Orussey | អូរឫស្សី | nehruKrom, monivongKrom, monivongSihanouk, monirethSihanouk | 132 136 144 154
  164 172 182 198 214 230 242 | 169 161 149 139 125 117 115 111 107
Toul Svay Prey 1 | ទួលស្វាយព្រៃទី ១ | monirethSihanouk, sihanouk143, mao143, monirethMao | 276 288
  298 310 318 330 336 344 350 360 370 380 390 396 | 173 163 161 155
Boeung Keng Kang 3 | បឹងកេងកងទី ៣ | sihanouk143, monivongSihanouk, monivongMao, mao143 | 276 288 298
  310 318 330 336 344 350 360 370 380 390 396 | 135 123 113 105 99
Toul Tom Poung 1 | ទួលទំពូងទី ១ | monirethMao, mao143, ring163, ringMonireth | 422 430 432 440 444
  450 454 460 464 468 472 | 205 199 193 187 173 163 155
Toul Tom Poung 2 | ទួលទំពូងទី ២ | mao143, monivongMao, monivongBridge, ring163 | 422 430 432 440 444
  450 454 460 464 468 472 | 135 123 113 105 99 97 95
Phsar Depo | ផ្សារដេប៉ូ | maoRussian, nehruRussian, nehruKrom, maoKrom | 118 122 126 130 | 265 259
  253 251 247 245 239 233 225
Tuek Laak | ទឹកល្អក់ | maoKrom, nehruKrom, monirethSihanouk, maoMiddle | 134 138 146 150 156 160 164
  | 265 259 253 251 247 245 239 233
Tumnob Tuek | ទំនប់ទឹក | maoMiddle, monirethSihanouk, monirethMao, monirethMao | 238 246 254 262 270 |
Boeung Kak 1 | បឹងកក់ទី ១ | kork289, kork70, nehruRussian, maoRussian | 618 608 598 592 590 582 566
  562 548 528 516 | 335 337 317 315 307 291 287
Boeung Kak 2 | បឹងកក់ទី ២ | kork70, monivongNorth, station, nehruRussian | R1 R3 R5 R7 R9 R11 | R2
  R4 R6 R8
Phnom Penh Thmey | ភ្នំពេញថ្មី | thmey1019, kork289, maoRussian, ringRussian | 1966 1970 1974 1978
  1982 1986 1990 1994 1998 | 1001 1003 1005 1007 1009 1011 1013
Toul Sangke | ទួលសង្កែ | thmeyWest, thmey1019, ringRussian, russianWest | 2002 2006 2010 2014 2018
  2022 2026 2030 2034 | 1021 1023 1025 1027 1029 1031 1033 1035
Tuek Thla | ទឹកថ្លា | 11.57 104.843, thmeyWest, russianWest, airportGate | 2040 2044 2048 2052 2056
  2060 | 1041 1043 1045 1047 1049 1051 1053 1055
Boeung Salang | បឹងសាឡាង | ringRussian, maoRussian, maoKrom, ringKrom | 112 116 120 | 317 319 321
  323 325 327
Stung Meanchey | ស្ទឹងមានជ័យ | ringKrom, maoKrom, monirethMao, ringMonireth | 138 146 154 162 170
  178 186 194 202 210 218 | 331 333 335 337 339 341
Stung Meanchey | ស្ទឹងមានជ័យ | russianWest, ringKrom, ringMonireth, monirethWest | 202 210 218 226
  234 242 250 258 266 274 282 290 298 | 347 349 351 353 355 357 359 361 363
Boeung Tompun | បឹងទំពុន | ringMonireth, ring163, tompunMiddle, tompunWest | 476 480 484 488 492 496
  500 504 508 512 516 | 251 253 255 257 259 261 263 265 267 269 271 273
Chak Angrae | ចាក់អង្រែ | ring163, monivongBridge, tompunEast, tompunMiddle | 478 482 486 490 494
  498 502 506 510 514 | 95 97 99 101 103 105 107 109
Russey Keo | ឫស្សីកែវ | keoWest, keoRiver, monivongNorth, kork289 | 72 74 76 78 80 82 84 86 88 90 92
  94 | 301 303 305 307 309 311 313 315 317 319
Chbar Ampov | ច្បារអំពៅ | 11.5382 104.9478, 11.5352 104.961, ampovEast, ampovMarket | 704 706 708 |
  351 353 355 357 359 361 363 365
Chbar Ampov | ច្បារអំពៅ | ampovMarket, ampovEast, 11.518 104.957, 11.518 104.9435 | 712 714 716 718
  720 722 724 726 | 367 369 371 373 375 377 379 381
Chroy Changvar | ជ្រោយចង្វារ | changvarBridge, 11.588 104.941, 11.5715 104.9405, 11.573 104.937 |
  802 804 806 808 810 812 814 816 | 811 813 815`;

/**
 * The records stay in this order when read. The one land outline lies within the long river
 * outline just before it, as an island, so the two overlap, and a lookup has to let the land win
 * for houses to stand there.
 */
const areaTable = `
water | 11.64 102.9, 10.95 103.1, 10.6 103.48, 10.52 103.65, 10.6 104.15, 10.4 104.45, 10 104.9,
  8.6 104.75, 9.4 106.2, 10.35 107.1, 10.95 108.2, 12 109.3, 14 109.2, 16 108.3, 18 106.5, 18 114,
  0 114, 0 103.5, 4.5 103.45, 6.2 102.2, 7 100.6, 9.2 99.5, 11 99.6, 12.7 99.95, 13.45 100.1,
  13.45 100.95, 12.65 100.9, 12.6 101.7, 12.1 102.5
water | 13.25 103.7, 13.15 104.05, 12.85 104.3, 12.6 104.45, 12.5 104.3, 12.75 104, 12.95 103.65
water | 11.5853 104.9212, 11.58 104.9248, 11.574 104.929, 11.569 104.9322, 11.564 104.9348, 11.5585
  104.9378, 11.5545 104.9392, 11.5485 104.9388, 11.54 104.9382, 11.5318 104.936, 11.52 104.937,
  11.505 104.941, 11.48 104.95, 11.3 104.99, 11.1 105.03, 11.1 105.035, 11.3 104.995, 11.48
  104.9535, 11.505 104.9445, 11.52 104.9405, 11.532 104.9395, 11.5375 104.944, 11.5405 104.9475,
  11.538 104.96, 11.5335 104.974, 11.525 104.99, 11.5125 105.01, 11.47 105.1, 11.27 105.29, 11
  105.25, 11 105.27, 11.27 105.31, 11.48 105.12, 11.52 105.025, 11.5325 105, 11.5425 104.98, 11.552
  104.967, 11.5605 104.957, 11.5685 104.951, 11.58 104.9505, 11.595 104.953, 11.61 104.96, 11.64
  104.972, 11.75 105.02, 11.96 105.3, 12 105.47, 12.2 105.75, 12.4881 106.03, 13.5231 105.98, 14.2
  105.85, 14.2 105.83, 13.5231 105.955, 12.4881 106.005, 12.22 105.72, 11.98 105.45, 11.94 105.28,
  11.75 105, 11.64 104.957, 11.61 104.947, 11.595 104.9432, 11.583 104.942, 11.573 104.9413, 11.5662
  104.9392, 11.572 104.9337, 11.579 104.928, 11.585 104.9238, 11.59 104.9195, 11.6 104.912, 11.625
  104.9, 11.72 104.845, 12 104.78, 12.25 104.7, 12.55 104.4, 12.52 104.37, 12.23 104.68, 11.98
  104.76, 11.71 104.835, 11.625 104.8945, 11.6 104.9082, 11.59 104.9155
land | 11.5558 104.942, 11.5555 104.9445, 11.55 104.947, 11.544 104.9478, 11.541 104.9455, 11.542
  104.9412, 11.549 104.9412
water | 11.528 104.9035, 11.5285 104.909, 11.524 104.911, 11.5195 104.9085, 11.522 104.903
airport | 11.5515 104.852, 11.5545 104.8575, 11.546 104.8612, 11.5415 104.8365, 11.546 104.834
park | 11.5773 104.9222, 11.577 104.9241, 11.5753 104.9242, 11.5752 104.9221
garden | 11.5562 104.929, 11.5553 104.9344, 11.5545 104.9343, 11.5553 104.9289
garden | 11.5596 104.9341, 11.5597 104.9352, 11.5557 104.9368, 11.5557 104.9353
garden | 11.566 104.9311, 11.5652 104.9329, 11.5637 104.9337, 11.5637 104.9326
public | 11.5645 104.9303, 11.5645 104.9319, 11.5608 104.933, 11.5608 104.9314
public | 11.5662 104.9287, 11.5661 104.9297, 11.5653 104.9296, 11.5654 104.9286
public | 11.5705 104.9201, 11.5703 104.9221, 11.5687 104.9219, 11.5688 104.9199
park | 11.56 104.9128, 11.5599 104.9152, 11.5564 104.9151, 11.5558 104.9103
public | 11.5489 104.9347, 11.5488 104.9366, 11.5469 104.9363, 11.547 104.9345
public | 11.5407 104.9147, 11.5405 104.9162, 11.5393 104.9161, 11.5395 104.9146
public | 11.5502 104.9172, 11.5501 104.9186, 11.5487 104.9185, 11.5488 104.917
garden | 11.57 104.8905, 11.5715 104.896, 11.5705 104.8965, 11.5687 104.891`;

/**
 * The first record is special: candidates in labels.ts gives it size 15 and the others 12, so
 * Phnom Penh has to stay on top. The other towns each sit on a point of a National Road, with the
 * same digits in roadTable, and moving one without the other would take the town off its road.
 */
const townTable = `
Phnom Penh | ភ្នំពេញ | independence
Siem Reap | សៀមរាប | 13.3633 103.8564
Battambang | បាត់ដំបង | 13.0957 103.2022
Sihanoukville | ព្រះសីហនុ | 10.6253 103.5234
Kampong Cham | កំពង់ចាម | 12 105.46
Kampot | កំពត | 10.6104 104.1815
Takeo | តាកែវ | 10.9908 104.785
Kampong Thom | កំពង់ធំ | 12.7111 104.8887
Kratie | ក្រចេះ | 12.4881 106.0188
Stung Treng | ស្ទឹងត្រែង | 13.5231 105.9699
Sisophon | សិរីសោភ័ណ | 13.5859 102.9737
Pursat | ពោធិ៍សាត់ | 12.5388 103.9192
Kampong Chhnang | កំពង់ឆ្នាំង | 12.25 104.6667
Kampong Speu | កំពង់ស្ពឺ | 11.4533 104.5209
Svay Rieng | ស្វាយរៀង | 11.0879 105.7993`;

/**
 * These are just the spots where a river's name is written; the shapes are in areaTable. Mekong
 * has two records and so is a candidate in two places, as labels.ts makes a label from each record
 * without looking for equal names.
 */
const waterTable = `
Tonle Sap | ទន្លេសាប | 11.5765 104.9285
Mekong | ទន្លេមេគង្គ | 11.588 104.9475
Mekong | ទន្លេមេគង្គ | 11.5475 104.9585
Bassac | ទន្លេបាសាក់ | 11.5365 104.9405`;

/**
 * Filled while the module loads. The lists below are read then too, and toPoint looks names up
 * here, so they have to come after it. Each line is split at single spaces: "station 11.5717
 * 104.9186" becomes the key station with [11.5717, 104.9186], and a doubled space would shift the
 * numbers by one place.
 */
const byName = new Map(
  crossings
    .trim()
    .split("\n")
    .map((line) => line.split(" "))
    .map(([name, latitude, longitude]) => [name, [Number(latitude), Number(longitude)] as Point]),
);

/**
 * For a name such as station, the split gives NaN and undefined, which the lookup then replaces. A
 * name that is not in crossings would return just these, without an error, so it has to be spelt
 * as it is there.
 */
const toPoint = (text: string): Point => {
  const [latitude, longitude] = text.split(" ").map(Number);
  // The same array goes to each road and quarter that names a crossing, so changing a point in
  // place would move them together.
  return byName.get(text) ?? [latitude!, longitude!];
};

/** One record a line, which goes on where the next line is indented. */
const read = <Row>(table: string, toRow: (cells: string[]) => Row) =>
  table
    .trim()
    .replaceAll("\n  ", " ")
    .split("\n")
    .map((line) => toRow(line.split("|").map((cell) => cell.trim())));

/**
 * Splitting a blank cell gives one empty text, which the filter drops. Without it, Tumnob Tuek
 * would have one nameless street from north to south, and two columns instead of one. The split
 * also means that a street's name in across or down cannot hold a space.
 */
const toList = (text: string) => text.split(" ").filter(Boolean);
/**
 * The comma separates points because a space already separates the numbers of a pair: "11.5751
 * 104.923, norodomNorth" gives two points, the first from its numbers and the second from the
 * lookup.
 */
const toPoints = (text = "") => text.split(", ").map(toPoint);

/**
 * Cells are taken by position, so the order of the columns in roadTable has to match. The kind is
 * cast without a check; a misspelt one would have no entry in the sizes and zooms of labels.ts.
 */
export const roads = read(roadTable, ([kind, name = "", khmer = "", points]): Road => ({
  kind: kind as RoadKind,
  name,
  khmer,
  points: toPoints(points),
}));

/**
 * The corners must start in the north-west and go clockwise, since buildings.ts and landmarks.ts
 * unpack them as nw, ne, se, sw. If they started in the north-east, the streets of across would
 * run from north to south.
 */
export const quarters = read(
  quarterTable,
  ([name = "", khmer = "", corners, across = "", down = ""]): Quarter => ({
    name,
    khmer,
    corners: toPoints(corners),
    across: toList(across),
    down: toList(down),
  }),
);

export const areas = read(areaTable, ([kind = "", points]): Area => ({
  kind,
  points: toPoints(points),
}));

/**
 * Serves both towns and waters, whose tables have the same three columns. The last one goes
 * through toPoint, so it can be the name of a crossing, as independence is for Phnom Penh.
 */
const toPlace = ([name = "", khmer = "", at = ""]: string[]) => ({ name, khmer, at: toPoint(at) });

export const towns = read(townTable, toPlace);
export const waters = read(waterTable, toPlace);
