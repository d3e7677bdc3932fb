import type { Id } from "@/core/utils/sameId";

type Text = string | null;

/** A picture, or a video by the address of its page. */
export interface GalleryEntry {
  id: Id;
  image: string;
  has_video?: boolean;
}

/** A classified ad. */
export interface MarketPost {
  id: Id;
  title?: Text;
  price?: string | number | null;
  /** "usd", or riel for anything else. */
  currency?: Text;
  /** "new" or "used". */
  type?: Text;
  /** Sale, rent or both, in the server's words. */
  commercial?: Text;
  /** "draft", "published" or "archived". */
  status?: Text;
  description?: Text;
  category_id?: Id | null;
  province_id?: Id | null;
  province_name?: Text;
  galleries?: GalleryEntry[] | null;
  tags?: string[] | null;
  reaction_counter?: { icon: string; count: number }[] | null;
  /** The viewer's own reaction. */
  reaction_owner?: { reation_type?: MarketReactionType | null } | null;
  views?: number | null;
  total_comment?: number | null;
  /** Unread notices, for its owner. */
  notification?: number | null;
  is_favorited?: boolean;
  owner_id?: Id | null;
  owner_avatar?: Text;
  contact_name?: Text;
  phone?: Text;
  phone_code?: Text;
  phone_display?: Text;
  address?: Text;
  latitude?: string | number | null;
  longitude?: string | number | null;
  created_date?: Text;
}

export interface MarketReactionType {
  id: Id;
  icon: string;
}

/** Up to three levels deep. */
export interface MarketCategory {
  id: Id;
  name: string;
  image?: Text;
  children?: MarketCategory[] | null;
}

export interface MarketProvince {
  city_id: Id;
  city_name: string;
}

export interface MarketTag {
  name: string;
}

export interface MarketReply {
  id: Id;
  commenter?: Text;
  commenter_iamge?: Text;
  comment?: Text;
  date?: Text;
  is_owner?: boolean;
  /** The comment or reply that it answers. */
  reply_id?: Id | null;
}

export interface MarketComment extends MarketReply {
  replies?: MarketReply[] | null;
}

export interface MarketInboxItem {
  post_id: Id;
  read?: boolean;
  body?: string | { vTitle?: Text } | null;
  title?: Text;
  date?: Text;
  image?: Text;
}

/** What the editor sends, always with all of its fields. */
export interface MarketPostInput {
  category_id: Id;
  province_id: Id;
  title: string;
  price: string;
  currency: string;
  type: string;
  commercial: string;
  description: string;
  contact_name: string;
  phone: string;
  phone_code: number;
  latitude: string | number;
  longitude: string | number;
  address: string;
  status: string;
  /** Photos as data addresses, videos by what their upload was answered with. */
  post_gallery: (string | { media: unknown[] })[];
  delete_gallery: Id[];
  tag: string[];
}

/** What the editor and the filters offer. The names are shown as they stand, and sent in lower case. */
export const TYPE = ["NEW", "USED"] as const;
export const STATUS = ["DRAFT", "PUBLISHED", "ARCHIVED"] as const;
export const CURRENCY = ["USD", "KHR"] as const;
export const COMMERCIAL = [
  { key: "sale", name: "SALE" },
  { key: "rent", name: "RENT" },
  { key: "both", name: "SALE/RENT" },
] as const;
