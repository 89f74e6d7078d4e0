import auth from './zh-TW/auth.json'
import common from './zh-TW/common.json'
import conversation from './zh-TW/conversation.json'
import course from './zh-TW/course.json'
import feedback from './zh-TW/feedback.json'
import lessons from './zh-TW/lessons.json'
import profile from './zh-TW/profile.json'
import review from './zh-TW/review.json'
import settings from './zh-TW/settings.json'
import video from './zh-TW/video.json'

export default { common, auth, settings, profile, course, lessons, conversation, video, feedback, review }
