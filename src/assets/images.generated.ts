// Written by scripts/pictures.mjs.
import coralBarcode from './images/coral-barcode.svg';
import coralShoppingBag from './images/coral-shopping-bag.svg';
import coralStorefront from './images/coral-storefront.svg';
import goldBank from './images/gold-bank.svg';
import goldChartPieSlice from './images/gold-chart-pie-slice.svg';
import goldClockCounterClockwise from './images/gold-clock-counter-clockwise.svg';
import goldCreditCard from './images/gold-credit-card.svg';
import goldDeviceMobile from './images/gold-device-mobile.svg';
import goldHandCoins from './images/gold-hand-coins.svg';
import goldHandWithdraw from './images/gold-hand-withdraw.svg';
import goldPaperPlaneTilt from './images/gold-paper-plane-tilt.svg';
import goldReceipt from './images/gold-receipt.svg';
import goldSquaresFour from './images/gold-squares-four.svg';
import goldStorefront from './images/gold-storefront.svg';
import goldWallet from './images/gold-wallet.svg';
import lilacHeadset from './images/lilac-headset.svg';
import lilacTreeStructure from './images/lilac-tree-structure.svg';
import lilacUsersThree from './images/lilac-users-three.svg';
import lineArrowLeft from './images/line-arrow-left.svg';
import lineArrowRight from './images/line-arrow-right.svg';
import lineArrowsClockwise from './images/line-arrows-clockwise.svg';
import lineArrowsDownUp from './images/line-arrows-down-up.svg';
import lineBarcode from './images/line-barcode.svg';
import lineBell from './images/line-bell.svg';
import lineCalendarBlank from './images/line-calendar-blank.svg';
import lineCamera from './images/line-camera.svg';
import lineCaretDoubleRight from './images/line-caret-double-right.svg';
import lineCaretDown from './images/line-caret-down.svg';
import lineCaretLeft from './images/line-caret-left.svg';
import lineCaretRight from './images/line-caret-right.svg';
import lineCaretUp from './images/line-caret-up.svg';
import lineChatCircleDots from './images/line-chat-circle-dots.svg';
import lineCheck from './images/line-check.svg';
import lineCopy from './images/line-copy.svg';
import lineCreditCard from './images/line-credit-card.svg';
import lineDeviceMobile from './images/line-device-mobile.svg';
import lineDotsThreeVertical from './images/line-dots-three-vertical.svg';
import lineDownloadSimple from './images/line-download-simple.svg';
import lineEnvelopeSimple from './images/line-envelope-simple.svg';
import lineExclamationMark from './images/line-exclamation-mark.svg';
import lineEye from './images/line-eye.svg';
import lineEyeSlash from './images/line-eye-slash.svg';
import lineFlashlight from './images/line-flashlight.svg';
import lineFunnelSimple from './images/line-funnel-simple.svg';
import lineGearSix from './images/line-gear-six.svg';
import lineGlobe from './images/line-globe.svg';
import lineHash from './images/line-hash.svg';
import lineHouse from './images/line-house.svg';
import lineImage from './images/line-image.svg';
import lineInfo from './images/line-info.svg';
import lineKey from './images/line-key.svg';
import lineLinkSimple from './images/line-link-simple.svg';
import lineList from './images/line-list.svg';
import lineLockKey from './images/line-lock-key.svg';
import lineLockSimple from './images/line-lock-simple.svg';
import lineMagnifyingGlass from './images/line-magnifying-glass.svg';
import lineMapPin from './images/line-map-pin.svg';
import lineMinus from './images/line-minus.svg';
import lineMoney from './images/line-money.svg';
import linePaperPlaneTilt from './images/line-paper-plane-tilt.svg';
import linePencilSimple from './images/line-pencil-simple.svg';
import linePhone from './images/line-phone.svg';
import linePlus from './images/line-plus.svg';
import linePrinter from './images/line-printer.svg';
import lineQrCode from './images/line-qr-code.svg';
import lineQuestion from './images/line-question.svg';
import lineScan from './images/line-scan.svg';
import lineShareNetwork from './images/line-share-network.svg';
import lineSignOut from './images/line-sign-out.svg';
import lineStar from './images/line-star.svg';
import lineTrash from './images/line-trash.svg';
import lineUploadSimple from './images/line-upload-simple.svg';
import lineUser from './images/line-user.svg';
import lineWallet from './images/line-wallet.svg';
import lineWarning from './images/line-warning.svg';
import lineX from './images/line-x.svg';
import markC from './images/mark-c.svg';
import markG from './images/mark-g.svg';
import markM from './images/mark-m.svg';
import mintMoped from './images/mint-moped.svg';
import mintShieldCheck from './images/mint-shield-check.svg';
import sandImageSquare from './images/sand-image-square.svg';
import skyAirplaneTilt from './images/sky-airplane-tilt.svg';
import skyBed from './images/sky-bed.svg';
import skyGlobeHemisphereEast from './images/sky-globe-hemisphere-east.svg';
import skyTicket from './images/sky-ticket.svg';

export const pictures = {
  "allservice": goldSquaresFour,
  "bank": goldBank,
  "bills": goldReceipt,
  "buycodes": coralBarcode,
  "cab": mintMoped,
  "cashin": goldHandCoins,
  "corvaneshop": coralShoppingBag,
  "courier": mintMoped,
  "creditcard": goldCreditCard,
  "flights": skyAirplaneTilt,
  "gcash": markG,
  "help_icon": lilacHeadset,
  "history": goldClockCounterClockwise,
  "hotel": skyBed,
  "insurance": mintShieldCheck,
  "international": skyGlobeHemisphereEast,
  "kzr": markC,
  "market": goldStorefront,
  "marketplace": coralStorefront,
  "members": lilacUsersThree,
  "mobile": goldDeviceMobile,
  "network": lilacTreeStructure,
  "paymaya": markM,
  "portfolio": goldChartPieSlice,
  "remittance": goldHandWithdraw,
  "send": goldPaperPlaneTilt,
  "ticketing": skyTicket,
  "unknown": sandImageSquare,
  "wallet": goldWallet,
};

export const lines = {
  "add": linePlus,
  "amount": lineMoney,
  "arrow-left": lineArrowLeft,
  "arrow_right": lineCaretRight,
  "arrow_right2": lineArrowRight,
  "arrowdown": lineCaretDown,
  "back_arrow": lineArrowLeft,
  "bell": lineBell,
  "calendar": lineCalendarBlank,
  "call": linePhone,
  "camera": lineCamera,
  "chat": lineChatCircleDots,
  "check": lineCheck,
  "chevron-left": lineCaretLeft,
  "chevron-right": lineCaretRight,
  "close": lineX,
  "code": lineBarcode,
  "copy": lineCopy,
  "creditcard": lineCreditCard,
  "date": lineCalendarBlank,
  "date-range": lineCalendarBlank,
  "date_icon": lineCalendarBlank,
  "double_right": lineCaretDoubleRight,
  "download": lineDownloadSimple,
  "edit": linePencilSimple,
  "email": lineEnvelopeSimple,
  "expand-less": lineCaretUp,
  "expand-more": lineCaretDown,
  "eye": lineEye,
  "eyeslash": lineEyeSlash,
  "filter": lineFunnelSimple,
  "gallery": lineImage,
  "globe": lineGlobe,
  "hashtag": lineHash,
  "help": lineQuestion,
  "home": lineHouse,
  "info": lineInfo,
  "key": lineKey,
  "keyboard-backspace": lineArrowLeft,
  "link": lineLinkSimple,
  "location": lineMapPin,
  "lock": lineLockSimple,
  "logout": lineSignOut,
  "mail": lineEnvelopeSimple,
  "menu": lineList,
  "menudot": lineDotsThreeVertical,
  "minus": lineMinus,
  "mobile": lineDeviceMobile,
  "money": lineMoney,
  "notif": lineBell,
  "phone": linePhone,
  "plus": linePlus,
  "print": linePrinter,
  "priority-high": lineExclamationMark,
  "qr": lineQrCode,
  "refresh": lineArrowsClockwise,
  "scan": lineScan,
  "search": lineMagnifyingGlass,
  "send": linePaperPlaneTilt,
  "settings": lineGearSix,
  "share": lineShareNetwork,
  "star": lineStar,
  "swap": lineArrowsDownUp,
  "torch": lineFlashlight,
  "translock": lineLockKey,
  "trash": lineTrash,
  "upload": lineUploadSimple,
  "user": lineUser,
  "visibility": lineEye,
  "visibility-off": lineEyeSlash,
  "wallet": lineWallet,
  "warning": lineWarning,
};
